/*
 * Gives shops without their own list the welcome block alone.
 */
import { WelcomeComponent } from '../blocks/welcome.component';

export const blocks = [WelcomeComponent];
