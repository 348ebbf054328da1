/*
 * Runs `save` on a minimal request whose `send` returns a preset envelope, and compares the result
 * that a form would get with the expected one.
 */
import { type Envelope, UNANSWERED } from '../../core/answers';
import { RootStore } from '../../RootStore';
import { RequestModel } from './RequestModel';

class Claim extends RequestModel {
  protected readonly process = '554';
  answer: Envelope = { status: 200 };

  protected async read() {
    return {};
  }

  protected fill() {}

  /**
   * Only undefined lets `save` go on to `send`; even an empty message would stop it.
   */
  protected check() {
    return undefined;
  }

  protected async send() {
    return this.answer;
  }
}

// In the last row the text in `data` wins over the envelope's own `message`.
test.each([
  [{ status: 200 }, { status: true }],
  [{ status: 201 }, { status: true }],
  [{ status: 0 }, { status: false, message: UNANSWERED }],
  [
    { status: 409, data: { reason: 'Too late' } },
    { status: false, message: 'Too late' },
  ],
  [
    { status: 409, data: 'Already applied', message: 'Conflict' },
    { status: false, message: 'Already applied' },
  ],
])('a save answered with %j ends as %j', async (answer, result) => {
  expect(await Object.assign(new Claim(new RootStore()), { answer }).save('add')).toEqual(result);
});
