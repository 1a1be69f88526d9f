import { useIsDrawn } from '@mobile/feature-kit';
import { XText } from '@team_tovi/kelpa';

/** The hand comes a moment later: looking up the font that has it would hold up the whole first screen. */
export function Greeting({ name }: { name?: string }) {
  const isDrawn = useIsDrawn();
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
