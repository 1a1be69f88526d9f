import { usePageElement } from '@team_tovi/kelpa';
import useEmblaCarousel from 'embla-carousel-react';
import { type ComponentType, memo, useEffect, useState } from 'react';
import type { Tab, TabKey } from '../rules/tabs';
import { TabManager } from './TabManager';
import { TabTasks } from './TabTasks';
import { TabTools } from './TabTools';

const CONTENT: Record<TabKey, ComponentType<{ isActive: boolean }>> = {
  tasks: memo(TabTasks),
  tools: memo(TabTools),
  management: memo(TabManager),
};

const prefersStillness = window.matchMedia('(prefers-reduced-motion: reduce)').matches;

interface Props {
  tabs: Tab[];
  /** Its place among the tabs. */
  activeTab: number;
  setActiveTab(key: TabKey): void;
}

/** The tab that shows is on screen before the others are drawn and can be moved to. */
function useIsDrawn(): boolean {
  const [isDrawn, setIsDrawn] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsDrawn(true), 100);
    return () => clearTimeout(timer);
  }, []);
  return isDrawn;
}

/** The tabs' contents side by side, for fingers to move between. */
export function TabContent({ tabs, activeTab, setActiveTab }: Props) {
  const page = usePageElement();
  const isMovable = useIsDrawn();
  const [startIndex] = useState(activeTab);
  const [viewport, carousel] = useEmblaCarousel({
    startIndex,
    // In the carousel's own measure: the slide stands after some 400 ms.
    duration: 20,
    // Another page on top takes the home's size away, and with it the carousel's place.
    watchResize: (api) => api.rootNode().offsetWidth > 0,
  });

  useEffect(() => {
    carousel?.scrollTo(activeTab, prefersStillness);
  }, [carousel, activeTab]);

  useEffect(() => {
    const onSelect = () => {
      const tab = tabs[carousel?.selectedScrollSnap() ?? 0];
      if (tab) setActiveTab(tab.key);
      page?.scrollTo({ top: 0, behavior: 'smooth' });
    };
    carousel?.on('select', onSelect);
    return () => void carousel?.off('select', onSelect);
  }, [carousel, tabs, setActiveTab, page]);

  return (
    <div ref={isMovable ? viewport : undefined} className="home-page-tabs-content">
      {/* Until the carousel runs, the first slide must not flash by. */}
      <div style={{ transform: `translateX(-${startIndex * 100}%)` }}>
        {tabs.map(({ key }, index) => {
          const Content = CONTENT[key];
          return (
            <section key={key} className="home-page-slide" inert={index !== activeTab}>
              {(isMovable || index === activeTab) && <Content isActive={index === activeTab} />}
            </section>
          );
        })}
      </div>
    </div>
  );
}
