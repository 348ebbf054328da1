import type { Envelope } from '../../core/answers';

/** The service has no text for its own faults. */
export const explained = (answer: Envelope): Envelope =>
  answer.status === 500 ? { status: 500, message: 'Internet server error' } : answer;
