import { useTaskKind } from '../kind/kind-context';
import { SectionList } from '../lists/SectionList';
import { useAreaName } from '../lists/use-area-name';

/** The sections in which the kind has something to do. */
export function SectionPage() {
  const state = useTaskKind();
  const { kind, sections, selectedEcommerce: channel } = state;
  const area = useAreaName();
  return (
    <SectionList
      state={state}
      sections={sections}
      title={kind.title}
      subtitle={kind.subtitle ?? area}
      tags={kind.hasChannels ? [channel?.description] : []}
      hasStickyHeader={!kind.hasChannels} // with channels, it scrolls away
      path={kind.path}
      eventPrefix={kind.eventPrefix}
    />
  );
}
