import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Images } from '../../assets/Images';
import { useLoaded } from '../../components/common/basics/useLoaded';
import type { FilterValues } from '../../components/common/forms/FilterForm';
import type { FieldDescriptor } from '../../components/common/forms/fields';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { filterPicker } from '../../workflow/filterFields';
import { SearchList } from '../../workflow/information/SearchList';
import { FilterSheet } from './FilterSheet';
import { PolicyCard } from './PolicyCard';

const { policiesAndCircular, policyCirculars, searchPolicy } = strings.PolicyCircular;

const PolicyFilterData: FieldDescriptor[] = [
  {
    id: 'circular_number',
    type: 'input',
    headerName: 'Circular Number',
    placeHolder: 'Circular Number',
    maxLength: 100,
    selectedValue: '',
  },
  filterPicker('year', 'Year'),
];

/** The organisation's policies. The server filters them, the phone searches what it found. */
export const PoliciesScreen = observer(({ navigation }: ScreenProps) => {
  const { Corehr, GlobalStore } = useStores();
  const applied = useRef<FilterValues>({});
  const [isFilterOpen, setFilterOpen] = useState(false);
  const { isLoading, retry, reload } = useLoaded(() => Corehr.getPolicyListing(applied.current));
  useEffect(() => {
    Corehr.policyFilterForm = [...PolicyFilterData];
    Corehr.getPolicyFilterData();
  }, []);
  return (
    <ScreenFrame
      navigation={navigation}
      title={policiesAndCircular}
      loading={isLoading || GlobalStore.isShowLoading}
      rightImage={Images.filter}
      rightText={strings.Common.Filter}
      onFilterPress={() => setFilterOpen(true)}
    >
      <SearchList
        papers={Corehr.policyData}
        searched={SEARCHED}
        searchLabel={searchPolicy}
        Card={PolicyCard}
        isLoading={isLoading}
        retry={retry}
        empty="policy"
        navigation={navigation}
      />
      {isFilterOpen && (
        <FilterSheet
          fields={Corehr.policyFilterForm}
          name={policyCirculars}
          applied={applied.current}
          onClose={() => setFilterOpen(false)}
          onApply={(values) => {
            applied.current = values;
            reload();
          }}
        />
      )}
    </ScreenFrame>
  );
});

const SEARCHED = ['circular_title', 'circular_number'] as const;
