import { BehaviorSubject, Observable, defer } from 'rxjs';

/** Carries short notices between parts of the app that do not import one another. */
export class EventBus<Notice = unknown> {
  private channel = new BehaviorSubject<Notice | ''>('');

  /** The notices. A new subscriber first gets the latest one, or "" when there is none. */
  readonly currentData: Observable<Notice | ''> = defer(() => this.channel);

  /** Publishes a notice. No form is involved. */
  updateAdminFormEvent(notice: Notice): void {
    this.channel.next(notice);
  }

  /** Forgets the latest notice. Whoever has subscribed before gets no further notices. */
  clearEvent(): void {
    this.channel = new BehaviorSubject<Notice | ''>('');
  }
}
