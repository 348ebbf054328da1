import { NetworkOps } from '../../services/NetworkOps';
import { choose } from '../../workflow/options';
import { ownRequest, stores } from '../../workflow/workflowTesting';
import { SportsAndCultureActivityDetails } from './SportsAndCultureActivityDetails';

const service = 'api-er/er/v1/sports-culture';
const events = [
  {
    id: 1,
    event_name: 'Cup',
    event_start_date: '2027-01-14',
    event_end_date: '2027-01-18',
    event_venue: 'Delhi',
  },
  {
    id: 2,
    event_name: 'Evening',
    event_start_date: '2027-02-01',
    event_end_date: '2027-02-02',
    event_venue: 'Mumbai',
  },
];
const stored = {
  event_id: '7',
  event_name: 'Marathon',
  event_start_date: '2026-12-30',
  event_end_date: '2026-12-31',
  event_venue: 'Agra',
  eligibility_criteria: 'Played before',
  remarks: 'Batsman',
  sc_participate_uniq_id: 'SC-7',
};

test('a stored entry keeps its event, which is over, until another one is chosen; days and venue are never sent', async () => {
  jest.spyOn(NetworkOps, 'get').mockImplementation(async (path) => ({
    status: 200,
    data: { data: path.startsWith(service) ? stored : events },
  }));
  const put = jest.spyOn(NetworkOps, 'put').mockResolvedValue({ status: 200 });
  const entry = new SportsAndCultureActivityDetails(stores);
  const occasion = () => [entry.eventStartDate, entry.eventEndDate, entry.eventVenue];
  await entry.open('edit', ownRequest(45));
  expect(occasion()).toEqual(['2026-12-30', '2026-12-31', 'Agra']);

  choose(entry.events, 2);
  expect(occasion()).toEqual(['2027-02-01', '2027-02-02', 'Mumbai']);
  choose(entry.events, 7);
  expect(occasion()).toEqual(['2026-12-30', '2026-12-31', 'Agra']);
  choose(entry.events, 2);
  expect(await entry.save('edit')).toEqual({ status: true });
  expect(put.mock.lastCall?.slice(0, 2)).toEqual([
    `${service}/SC-7`,
    { event_id: 2, eligibility_criteria: 'Played before', remarks: 'Batsman', primary_key: '45' },
  ]);
});
