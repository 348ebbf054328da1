import { useEffect, useRef, useState } from 'react';
import { useStores } from '../../../core/stores';
import type { RootStore } from '../../../RootStore';

type People = Awaited<ReturnType<RootStore['Corehr']['getEmpSearchList']>>;

/** How long nobody types before the search starts. */
const PAUSE_MS = 400;

/** The server's query for a text: an employee number, else a part of a name; none for an empty text. */
function queryFor(text: string): string | undefined {
  if (!text) return undefined;
  return `${/^\d+$/.test(text) ? 'employee_number' : 'employee_name'}=${encodeURIComponent(text)}`;
}

/** The organisation's employees, page by page, searched while one types. */
export function usePeople() {
  const { Corehr } = useStores();
  const [people, setPeople] = useState<People>();
  const [state, setState] = useState<'busy' | 'failed' | 'ready'>('busy');
  const question = useRef(0);
  const searched = useRef('');
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  const load = async (query?: string) => {
    question.current += 1;
    const asked = question.current;
    setState('busy');
    const found = await Corehr.getEmpSearchList(query, true);
    if (asked !== question.current) return;
    setState(found ? 'ready' : 'failed');
    // those of the search before are no answer to this one
    setPeople(found ?? Corehr.employeeList);
  };
  const search = (typed: string) => {
    clearTimeout(pause.current);
    const text = typed.trim();
    if (text === searched.current || text.length === 1) return;
    searched.current = text;
    Corehr.resetPaginationData();
    void load(queryFor(text));
  };

  useEffect(() => {
    Corehr.resetPaginationData();
    void load();
    return () => clearTimeout(pause.current);
  }, []);

  return {
    /** Absent until the first answer. */
    people,
    isBusy: state === 'busy',
    retry: state === 'failed' ? () => load() : undefined,
    /** Searches at once. */
    search,
    /** Searches when the typing has come to rest. */
    searchSoon: (text: string) => {
      clearTimeout(pause.current);
      pause.current = setTimeout(() => search(text), PAUSE_MS);
    },
    next: () => {
      if (state === 'ready' && Corehr.currentPageNo <= Corehr.lastPageNo) void load();
    },
  };
}
