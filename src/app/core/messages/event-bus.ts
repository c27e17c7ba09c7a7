import { BehaviorSubject, Observable, defer } from 'rxjs';

/** Carries short notices between pieces that do not know one another; the latest one is replayed to a new subscriber. */
export class EventBus<Notice = unknown> {
  private channel = new BehaviorSubject<Notice | ''>('');

  readonly currentData: Observable<Notice | ''> = defer(() => this.channel);

  updateAdminFormEvent(notice: Notice): void {
    this.channel.next(notice);
  }

  /** Forgets the latest notice and leaves earlier subscribers behind. */
  clearEvent(): void {
    this.channel = new BehaviorSubject<Notice | ''>('');
  }
}
