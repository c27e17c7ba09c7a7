import { Read, fields, number, text } from '../records/shapes';

/** What a service may send along with an error status. */
export const failureBodyShape = fields({ statusCode: number, message: text, error: fields({ message: text }) });

export type FailureBody = Read<typeof failureBodyShape>;

/** A request that did not succeed: a refusal, an error status, or no connection (then without `body`). */
export class RequestFailure extends Error {
  constructor(
    readonly status: number,
    readonly body?: FailureBody,
    /** Present when the service did reply, and said no. */
    readonly refusal?: { readonly success?: number },
  ) {
    super(`The service ${refusal ? 'refused' : 'did not answer'} the request (status ${status})`);
  }
}

export function failureBody(failure: unknown): FailureBody | undefined {
  return failure instanceof RequestFailure ? failure.body : undefined;
}
