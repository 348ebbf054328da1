import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { CardGrid } from '../../../components/common/cards/CardGrid';
import { DetailsCard } from '../../../components/common/cards/DetailsCard';
import { StatusChip } from '../../../components/common/cards/KeyValue';
import { ScreenFrame } from '../../../components/common/frames/ScreenFrame';
import type { ScreenProps } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { strings } from '../../../core/strings';
import { type PaperProps, SearchList } from '../../../workflow/information/SearchList';
import type { Json } from '../../../workflow/requests/rows';

const { title, searchSurvey } = strings.Survey.SurveyParticipate;

/** The surveys that the employee is asked to answer. */
export const SurveyParticipateScreen = observer(({ navigation }: ScreenProps) => {
  const { surveyParticipate: list } = useStores().SurveyStore;
  useEffect(() => {
    void list.open();
  }, [list]);
  return (
    <ScreenFrame navigation={navigation} title={title} loading={list.isBusy}>
      <SearchList
        papers={list.rows.map(({ raw }) => raw)}
        searched={SEARCHED}
        searchLabel={searchSurvey}
        searchFrom={1}
        Card={ParticipationCard}
        isLoading={list.state === 'loading'}
        retry={list.state === 'failed' ? () => list.retry() : undefined}
        empty="Movable"
        navigation={navigation}
      />
    </ScreenFrame>
  );
});

const SEARCHED = ['survey_name'] as const;

const textOf = (value: unknown) => String(value ?? '');

/** The chip of a survey that has not been answered leads to its questions, unless it is closed. */
function ParticipationCard({ paper: survey, isOpen, onToggle, navigation }: PaperProps<Json>) {
  const access = textOf(survey.access);
  const isAnswered = access.toLowerCase() === 'view';
  const answer =
    access.toLowerCase() !== 'closed' &&
    (() => navigation.navigate('surveyParticipateForm', { id: survey.id, type: 'edit' }));
  return (
    <DetailsCard
      show={isOpen}
      onPress={onToggle}
      inActive={{
        secondaryKey: strings.Common.RequestID,
        secondaryValue: textOf(survey.survey_uniq_id),
        primaryValue: isOpen ? undefined : textOf(survey.survey_name),
      }}
      status={!isOpen && !isAnswered && <StatusChip isSmall status={access} onPress={answer} />}
    >
      {isOpen && (
        <CardGrid
          type="Ess"
          items={[
            { type: 'textKey', name: 'Survey Name', value: textOf(survey.survey_name), width: '100%' },
            { type: 'textKey', name: 'Survey Start Date', value: textOf(survey.start_date) },
            { type: 'textKey', name: 'Survey End Date', value: textOf(survey.end_date) },
            isAnswered
              ? { type: 'viewEdit', name: '' }
              : { type: 'status', name: strings.Common.Status, value: access, onPress: answer },
          ]}
          listData={survey}
          feature="survey"
          form="surveyParticipateForm"
          navigation={navigation}
        />
      )}
    </DetailsCard>
  );
}
