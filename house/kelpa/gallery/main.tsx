import '@fontsource/open-sans/latin-400.css';
import '@fontsource/open-sans/latin-600.css';
import '@fontsource/open-sans/latin-700.css';
import '@team_tovi/kelpa/styles/base.css';
import '@team_tovi/kelpa/styles/theme.css';
import { dropSecondTaps, persistedStoresReady } from '@mobile/platform';
import { type ComponentType, StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import './gallery.css';

/** Each file of this folder, and of a library's `gallery/`, is a section of the page. */
const files = import.meta.glob<{ default: ComponentType }>(
  ['./*.tsx', '../../../libs/*/gallery/*.tsx', '!./main.tsx'],
  { eager: true },
);
const sections = Object.entries(files).map(([file, { default: Section }]) => ({
  name: file.replace(/^.*\/|\.tsx$/g, ''),
  Section,
}));

// "?so=cards" shows one section alone, for tests and pictures; "#cards" jumps to it.
const onlySection = new URLSearchParams(location.search).get('so');
const shown = sections.filter(({ name }) => !onlySection || name === onlySection);

// As in the app.
dropSecondTaps();

// Without what the device keeps, calls would go out without the user's token.
await persistedStoresReady();

createRoot(document.getElementById('root') as HTMLElement).render(
  <StrictMode>
    <div className="gallery">
      {!onlySection && (
        <nav>
          {sections.map(({ name }) => (
            <a key={name} href={`#${name}`}>
              {name}
            </a>
          ))}
        </nav>
      )}
      {shown.map(({ name, Section }) => (
        <section key={name} id={name} aria-label={name}>
          <Section />
        </section>
      ))}
    </div>
  </StrictMode>,
);
