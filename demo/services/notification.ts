/*
 * Answers two requests: the alert, which carries the flyer message while there is one and is an
 * empty list otherwise, and one page of an employee's notices, grouped by section.
 */
import { ServiceEnum } from '../../app/services/ServiceEnum';
import { ok, type Service } from '../answers';
import { expect } from '../expect';
import { type Notice, noticesOf } from '../notices';
import { flyer } from '../simulate';

function bySection(notices: Notice[]): Record<string, Notice[]> {
  const sections: Record<string, Notice[]> = {};
  for (const notice of notices) sections[notice.section] = [...(sections[notice.section] ?? []), notice];
  return sections;
}

export const service: Service = {
  open: {
    [`GET ${ServiceEnum.alertNotify}`]: () => ok(flyer.now ? [{ message: flyer.now }] : []),
  },
  routes: {
    [`GET ${ServiceEnum.GetNotificationData}`]: ({ employee, query }) => {
      const { page, display } = expect(query, {
        user_id: 'number',
        division_id: 'number',
        page: 'number',
        display: 'number',
      });
      // Pages count from 1: page 2 with a display of 10 gives slice(10, 20). The cut comes before
      // the grouping, so display limits the notices of all sections together.
      const end = Number(page) * Number(display);
      return ok(bySection(noticesOf(employee).slice(end - Number(display), end)));
    },
  },
};
