import { usePageElement } from '@team_tovi/kelpa';
import useEmblaCarousel from 'embla-carousel-react';
import { type RefObject, useEffect, useState } from 'react';
import type { Tab, TabKey } from '../rules/tabs';

const prefersStillness = window.matchMedia('(prefers-reduced-motion: reduce)').matches;

interface Props {
  /** The element around the slides' row. */
  viewport: RefObject<HTMLElement | null>;
  tabs: Tab[];
  activeTab: number;
  setActiveTab(key: TabKey): void;
  /** From now on the slides' place is the carousel's affair. */
  onStart(): void;
}

/** Lets fingers move between the slides. */
export default function Carousel({ viewport, tabs, activeTab, setActiveTab, onStart }: Props) {
  const page = usePageElement();
  const [startIndex] = useState(activeTab);
  const [connect, carousel] = useEmblaCarousel({
    startIndex,
    // In the carousel's own measure: the slide stands after some 400 ms.
    duration: 20,
    // Another page on top takes the home's size away, and with it the carousel's place.
    watchResize: (api) => api.rootNode().offsetWidth > 0,
  });

  useEffect(() => {
    onStart();
    connect(viewport.current);
  }, [connect, viewport, onStart]);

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

  return null;
}
