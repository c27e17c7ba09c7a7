import { ApplicationRef, Injectable, OutputRef, Type, createComponent, inject } from '@angular/core';
import { outputToObservable } from '@angular/core/rxjs-interop';
import { NavigationStart, Router } from '@angular/router';
import { filter, firstValueFrom, takeUntil } from 'rxjs';

/** For a dialog that can stand in no template: its code is loaded late, or it would lie inside another form. */
@Injectable({ providedIn: 'root' })
export class Dialogs {
  private readonly app = inject(ApplicationRef);
  private readonly router = inject(Router);

  /** Draws the component until it emits `answered`. A change of page removes it, and resolves with nothing. */
  async show<T>(
    component: Type<{ readonly answered: OutputRef<T> }>,
    inputs: Record<string, unknown>,
  ): Promise<T | undefined> {
    const view = createComponent(component, { environmentInjector: this.app.injector });
    const host = view.location.nativeElement as HTMLElement;
    for (const [name, value] of Object.entries(inputs)) view.setInput(name, value);
    document.body.append(host);
    this.app.attachView(view.hostView);

    const leaving = this.router.events.pipe(filter((event) => event instanceof NavigationStart));
    const answers = outputToObservable(view.instance.answered).pipe(takeUntil(leaving));
    const answer = await firstValueFrom(answers, { defaultValue: undefined });
    view.destroy();
    host.remove();
    return answer;
  }
}
