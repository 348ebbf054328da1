/*
 * Makes up a family from the employee's own number, name and gender, so that nothing has to be
 * stored for it. Ages are counted up to the demo's present day and not kept.
 */
import dayjs from 'dayjs';
import type { Employee } from './people';
import { now } from './state';

export const relationships = ['Self', 'Spouse', 'Father', 'Mother', 'Son', 'Daughter', 'Brother', 'Sister'];

/**
 * Remainders 1 and 2 are married: 4 has a spouse, 6 has none.
 */
export const isMarried = ({ master }: Pick<Employee, 'master'>) => master % 3 > 0;

/** An employee and the family on record, in the words of the services; their ids are the same everywhere. */
export function familyOf({ name, master, gender, dob }: Employee) {
  const surname = name.split(' ').at(-1);
  const spouse = gender === 'F' ? 'AMIT' : 'REKHA';
  // The spouse stands last, so leaving that row out moves no other id. Master 7 gets 70 to 73;
  // more than ten rows would run into the ids of master 8.
  return [
    { name, relationship_name: 'Self', date_of_birth: dob, is_dependent: 0 },
    { name: `SAVITRI ${surname}`, relationship_name: 'Mother', date_of_birth: '1962-08-14', is_dependent: 1 },
    { name: `ROHAN ${surname}`, relationship_name: 'Brother', date_of_birth: '1994-02-03', is_dependent: 0 },
    {
      name: `${spouse} ${surname}`,
      relationship_name: 'Spouse',
      date_of_birth: '1990-11-21',
      is_dependent: 1,
    },
  ]
    .filter(({ relationship_name }) => relationship_name !== 'Spouse' || isMarried({ master }))
    .map(({ name: family_mem_name, ...member }, index) => ({
      id: master * 10 + index,
      family_mem_name,
      ...member,
      age: now().diff(dayjs(member.date_of_birth), 'year'),
    }));
}
