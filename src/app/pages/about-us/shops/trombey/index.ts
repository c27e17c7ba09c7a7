/*
 * Makes the company statement Trombey's only block.
 */
import { TrombeyCompanyComponent } from './company.component';

export const blocks = [TrombeyCompanyComponent];
