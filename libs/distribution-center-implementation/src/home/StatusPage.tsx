import { XBody, XPage } from '@team_tovi/kelpa';
import { LastUpdatedText } from '../components/LastUpdatedText';

/** The page of the digital orders. The service sends nothing about them yet. */
export const StatusPage = () => (
  <XPage>
    <XBody>
      <LastUpdatedText dateToShow={new Date()} />
    </XBody>
  </XPage>
);
