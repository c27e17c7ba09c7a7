import { ChangeDetectionStrategy, Component, Injectable, inject, input, output } from '@angular/core';
import { whenCustomerGoes } from '../../core/storage/when-customer-goes';
import { DialogComponent } from './dialog.component';
import { Dialogs } from './dialogs';

export interface Question {
  readonly heading: string;
  readonly text: string;
  /** The words on the buttons: "Ok" and "Cancel" unless given. */
  readonly yes?: string;
  readonly no?: string;
}

@Component({
  selector: 'app-question',
  imports: [DialogComponent],
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    <app-dialog
      width="26rem"
      text="question"
      [heading]="question().heading"
      [open]="true"
      (openChange)="answered.emit(false)"
    >
      <ng-template>
        <p id="question" class="mb-0">{{ question().text }}</p>
        <div class="dialog-actions">
          <button type="button" class="btn btn-outline-secondary" (click)="answered.emit(false)">
            {{ question().no ?? 'Cancel' }}
          </button>
          <button type="button" class="btn btn-primary" (click)="answered.emit(true)">
            {{ question().yes ?? 'Ok' }}
          </button>
        </div>
      </ng-template>
    </app-dialog>
  `,
})
export class QuestionComponent {
  readonly question = input.required<Question>();
  readonly answered = output<boolean>();

  constructor() {
    whenCustomerGoes(() => this.answered.emit(false));
  }
}

/** Asks the customer a question of yes or no in a dialog. */
@Injectable({ providedIn: 'root' })
export class ConfirmService {
  private readonly dialogs = inject(Dialogs);
  private asking = false;

  /** ×, Escape, the backdrop, a change of page and a sign-out all mean no. So does asking while a question is open. */
  async confirm(question: Question): Promise<boolean> {
    if (this.asking) return false;
    this.asking = true;
    const answer = await this.dialogs.show(QuestionComponent, { question });
    this.asking = false;
    return answer ?? false;
  }
}
