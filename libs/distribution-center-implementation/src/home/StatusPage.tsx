import { XBody, XPage } from '@team_tovi/kelpa';
import { LastUpdatedText } from '../components/LastUpdatedText';

/** The digital orders, of which the centre tells nothing yet. */
export const StatusPage = () => (
  <XPage>
    <XBody>
      <LastUpdatedText dateToShow={new Date()} />
    </XBody>
  </XPage>
);
