import { byOffset, type ListSource } from '../../workflow/requests/RequestList';

/** How the managers' lists of most certificates come. */
export const paged = {
  rows: ({ data }) => data,
  paging: byOffset(({ totalCount }) => totalCount),
} satisfies Partial<ListSource>;
