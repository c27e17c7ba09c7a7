import {
  ApplicationRef,
  ChangeDetectionStrategy,
  Component,
  Injectable,
  createComponent,
  inject,
  input,
  output,
} from '@angular/core';
import { outputToObservable } from '@angular/core/rxjs-interop';
import { NavigationStart, Router } from '@angular/router';
import { filter, firstValueFrom, map, merge } from 'rxjs';
import { DialogComponent } from './dialog.component';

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
    <app-dialog width="26rem" [heading]="question().heading" [open]="true" (openChange)="answered.emit(false)">
      <ng-template>
        <p class="mb-0">{{ question().text }}</p>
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
}

/** Asks the customer a question of yes or no in a dialog. */
@Injectable({ providedIn: 'root' })
export class ConfirmService {
  private readonly app = inject(ApplicationRef);
  private readonly router = inject(Router);
  private asking = false;

  /** ×, Escape, the backdrop and a change of page all mean no. So does asking while a question is open. */
  async confirm(question: Question): Promise<boolean> {
    if (this.asking) return false;
    this.asking = true;
    const view = createComponent(QuestionComponent, { environmentInjector: this.app.injector });
    const host = view.location.nativeElement as HTMLElement;
    view.setInput('question', question);
    document.body.append(host);
    this.app.attachView(view.hostView);

    const leaving = this.router.events.pipe(
      filter((event) => event instanceof NavigationStart),
      map(() => false),
    );
    const answer = await firstValueFrom(merge(outputToObservable(view.instance.answered), leaving), {
      defaultValue: false,
    });
    view.destroy();
    host.remove();
    this.asking = false;
    return answer;
  }
}
