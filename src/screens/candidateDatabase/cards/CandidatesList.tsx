import { observer } from 'mobx-react-lite';
import { useDatabase } from '../DatabaseContext';
import { CandidateProfileCard } from './CandidateProfileCard';
import { CandidateProfileCardV2 } from './CandidateProfileCardV2';

/** The candidates' cards in the layout that the service has chosen. A card is redrawn only if its record changes. */
export const CandidatesList = observer(function CandidatesList() {
  const { candidatesData, cardVersion } = useDatabase();
  const Card = cardVersion === 2 ? CandidateProfileCard : CandidateProfileCardV2;
  return candidatesData?.map((candidate, index) => (
    <Card key={candidate.id} candidate={candidate} isFirst={index === 0} />
  ));
});
