import type { RadioOption } from '../../components/common/forms/fields';

/** The two ways of studying, of which a course has one. */
export const studyModes = (isRegular: boolean, isDistance: boolean): RadioOption[] => [
  { name: 'Regular', value: '1', selected: isRegular },
  { name: 'Distance', value: '2', selected: isDistance },
];
