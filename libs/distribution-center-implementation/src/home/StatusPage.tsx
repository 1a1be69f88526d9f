import { XBody, XPage } from '@team_tovi/kelpa';
import { LastUpdatedText } from '../components/LastUpdatedText';

/** A placeholder for the digital orders, to which nothing leads yet: the service sends none. */
export const StatusPage = () => (
  <XPage>
    <XBody>
      <LastUpdatedText dateToShow={new Date()} />
    </XBody>
  </XPage>
);
