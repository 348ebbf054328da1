import { observable } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Images } from '../../assets/Images';
import { useLoaded } from '../../components/common/basics/useLoaded';
import type { FilterValues } from '../../components/common/forms/FilterForm';
import type { FieldDescriptor } from '../../components/common/forms/fields';
import { ScreenFrame } from '../../components/common/frames/ScreenFrame';
import { GENERIC_FAILURE } from '../../core/answers';
import type { ScreenProps } from '../../core/navigation';
import { useStores } from '../../core/stores';
import { strings } from '../../core/strings';
import { showToast } from '../../core/Utils';
import { filterPicker, lacksOptions } from '../../workflow/filterFields';
import { SearchList } from '../../workflow/information/SearchList';
import { DocumentCard } from './DocumentCard';
import { FilterSheet } from './FilterSheet';

const { title } = strings.DocumentsLettersAttachments;

const DocumentsLettersAttachmentsFilterData: FieldDescriptor[] = [
  filterPicker('processName', 'Process Name'),
];

/** The documents of the employee's service book. */
export const DocumentsLettersAttachmentsScreen = observer(({ navigation }: ScreenProps) => {
  const { Corehr, FilterStore, GlobalStore } = useStores();
  const { isLoading, retry } = useLoaded(() => Corehr.getDocumentsLettersAttachments());
  const [filter] = useState(() => observable([...DocumentsLettersAttachmentsFilterData]));
  const [applied, setApplied] = useState<FilterValues>({});
  const [isFilterOpen, setFilterOpen] = useState(false);
  const loadProcesses = () => FilterStore.getDocLettersFilterValuesProcessList(filter);
  useEffect(() => {
    void loadProcesses();
  }, []);
  const openFilter = async () => {
    // they could not be had before
    if (lacksOptions(filter)) await loadProcesses();
    if (lacksOptions(filter)) showToast(GENERIC_FAILURE);
    setFilterOpen(true);
  };

  const documents = Corehr.documentsLettersAttachments;
  const { processName } = applied;
  const isOfProcess = ({ processId }: { processId: string }) =>
    processId === String(Object(processName).value);
  return (
    <ScreenFrame
      navigation={navigation}
      title={title}
      loading={isLoading || GlobalStore.isShowLoading}
      rightImage={Images.filter}
      rightText={strings.Common.Filter}
      onFilterPress={openFilter}
    >
      <SearchList
        papers={processName ? documents.filter(isOfProcess) : documents}
        searched={SEARCHED}
        searchLabel={title}
        Card={DocumentCard}
        isLoading={isLoading}
        retry={retry}
        empty="documentsLettersAttachments"
        navigation={navigation}
      />
      {isFilterOpen && (
        <FilterSheet
          fields={filter}
          name={title}
          applied={applied}
          onClose={() => setFilterOpen(false)}
          onApply={setApplied}
        />
      )}
    </ScreenFrame>
  );
});

const SEARCHED = ['processName'] as const;
