import { inject } from '@angular/core';
import { AlertService, briefly } from '../../core/messages/alert.service';
import { FailureService, unknownReason } from '../../core/requests/failure.service';
import { Failed } from '../../core/requests/service-requests';

/** Tells why a change was not saved: a refusal by the service is a warning, anything else the usual error. */
export function refusedChangeTeller(): (answer: Failed) => Promise<void> {
  const alerts = inject(AlertService);
  const failures = inject(FailureService);
  return async ({ failure, message }) => {
    if (failure.refusal) alerts.warn(message || unknownReason, briefly);
    else await failures.show(failure, message || unknownReason);
  };
}
