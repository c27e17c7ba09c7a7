/** What a service may send along when it refuses a request. */
export interface FailureBody {
  statusCode?: number;
  message?: string;
  error?: { message?: string };
}

/** A request that brought no reply: an error status, or no connection (then without `body`). */
export class RequestFailure extends Error {
  constructor(
    readonly status: number,
    readonly body?: FailureBody,
  ) {
    super(`The service did not answer the request (status ${status})`);
  }
}

export function failureBody(failure: unknown): FailureBody | undefined {
  return failure instanceof RequestFailure ? failure.body : undefined;
}
