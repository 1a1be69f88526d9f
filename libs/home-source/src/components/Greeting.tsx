import { useHasPainted } from '@mobile/feature-kit';
import { XText } from '@team_tovi/kelpa';

/**
 * The hand is drawn a moment later: the browser takes long to find its font, and the first screen would wait for that.
 */
export function Greeting({ name }: { name?: string }) {
  const isDrawn = useHasPainted();
  return (
    <h1 className="home-page-greeting">
      <XText fontSize={7} lineHeight="title">
        Olá,{' '}
        <XText weight="bold">
          {name} {isDrawn && '👋🏼'}
        </XText>
      </XText>
    </h1>
  );
}
