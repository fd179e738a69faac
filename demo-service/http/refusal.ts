/** An answer that says no. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: object = {},
  ) {
    super(`Refused with ${status}`);
  }
}
