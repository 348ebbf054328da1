/*
 * Takes entries for sports and cultural events and lists the events open to them. The store keeps
 * just the `event_id` with an entry, and the record looks up the event's details when it is asked
 * for. `OVER` links the parts: that event can be named in an entry and found for its record, but
 * is not offered in the list.
 */
import { ProcessId } from '../../../app/core/constants';
import { ServiceEnum } from '../../../app/services/ServiceEnum';
import { ok, type Service } from '../../answers';
import type { Stored } from '../../expect';
import { described } from '../../people';
import { usualRoutes } from '../../requestRoutes';
import { day } from '../../state';
import { defineRequests } from '../../workflow';

/** An event that takes no more entries. */
const OVER = 3;

const body = {
  event_id: [1, 2, OVER],
  eligibility_criteria: 'text',
  remarks: 'text',
  document_server_name: 'text?',
  document_name: 'text?',
  document_path: 'text?',
} as const;

const entries = defineRequests<Stored<typeof body>>({
  process: ProcessId.sportsAndCultureActivity,
  name: 'Sports And Culture Activity',
  prefix: 'SC',
  samples: [
    {
      event_id: 1,
      eligibility_criteria: 'Played for the state in 2019',
      remarks: 'Opening batsman',
      document_name: 'certificate.pdf',
      document_path: 'samples/certificate.pdf',
    },
    { event_id: OVER, eligibility_criteria: 'Runs each morning', remarks: 'Ten kilometres' },
    { event_id: 2, eligibility_criteria: 'Trained singer', remarks: 'Two songs with the choir' },
  ],
});

/**
 * A function and not a constant, so that the dates count from the current day at each call.
 */
const events = () => [
  {
    id: 1,
    event_name: 'Inter-Office Cricket Cup',
    event_start_date: day(20),
    event_end_date: day(24),
    event_venue: 'Municipal Stadium, New Delhi',
  },
  {
    id: 2,
    event_name: 'Annual Cultural Evening',
    event_start_date: day(35),
    event_end_date: day(35),
    event_venue: 'Town Hall, Mumbai',
  },
  {
    id: OVER,
    event_name: 'Office Run',
    event_start_date: day(-2),
    event_end_date: day(-2),
    event_venue: 'Lodhi Gardens, New Delhi',
  },
];

export const service: Service = {
  routes: {
    ...usualRoutes(entries, {
      path: ServiceEnum.sportsCulture,
      body,
      ofUpdate: { primary_key: 'digits' },
      updatedByUniqueId: true,
      record: ({ data, employee, uniqueId }) => {
        // `id` is taken out so that the event's number does not pass for that of the entry; it
        // goes out as `event_id`. Without a matching event the empty object leaves the details
        // away.
        const { id, ...event } = events().find((one) => one.id === Number(data.event_id)) ?? {};
        // The entry's answers follow the employee's and the event's fields, so they win where
        // names meet.
        return {
          data: { ...described(employee), ...event, ...data, event_id: id, sc_participate_uniq_id: uniqueId },
        };
      },
      list: {
        filter: {
          request_id: 'text?',
          from_date: 'DD/MM/YYYY?',
          to_date: 'DD/MM/YYYY?',
          status_id: 'number?',
        },
        names: { uniqueId: 'sc_participate_uniq_id', process_status_name: 'status' },
        answer: (rows) => ({ data: rows }),
      },
    }),
    // The filter sits here and not in `events`, because a record of an entry for the past event
    // still needs its name and dates.
    [`GET ${ServiceEnum.eventList}`]: () => ok({ data: events().filter(({ id }) => id !== OVER) }),
  },
};
