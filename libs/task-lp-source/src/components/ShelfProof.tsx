import type { usePhoto } from '@mobile/feature-kit';
import { XAlert, XBox, XCardDecision, XIcon, XImageUploader, XText } from '@team_tovi/kelpa';
import { getAnswer, getQuestions } from '../questions';
import type { useShelfAnswers } from './use-shelf-answers';

const REQUIREMENTS = [
  'Está facilmente acessível para o cliente.',
  'Está precificado.',
  'Está abastecido corretamente.',
  'O EAN está correto.',
];

/**
 * Brings the new photo into sight: after the camera the page begins at its top. Waits a frame, until the footer has
 * taken its room.
 */
const scrollToPhoto = (uploader: HTMLElement | null) =>
  void requestAnimationFrame(() => uploader?.scrollIntoView({ block: 'center' }));

interface ShelfProofProps extends ReturnType<typeof useShelfAnswers> {
  photo: ReturnType<typeof usePhoto>;
}

/** Asks how the product stands on its shelf, and for a photo that proves it. */
export function ShelfProof({ photo, answers, toggleAnswer }: ShelfProofProps) {
  return (
    <>
      <XText weight="bold">Solicitar</XText>
      {getQuestions().map(({ code, label }) => (
        <XCardDecision
          key={code}
          label={label}
          answer={getAnswer(answers, code) ?? null}
          onAffirmative={() => toggleAnswer(code, true)}
          onNegative={() => toggleAnswer(code, false)}
        />
      ))}
      <XAlert type="info" title="Certifique-se de que o produto atende aos seguintes requisitos.">
        {REQUIREMENTS.map((requirement) => (
          <XBox key={requirement} orientation="horizontal" gap="xs" verticalAlign="center">
            <XIcon name="check-bold" size="xs" />
            {requirement}
          </XBox>
        ))}
      </XAlert>
      <div ref={photo.isNew ? scrollToPhoto : undefined}>
        <XImageUploader
          title="Tirar uma foto comprovatória *"
          {...photo.uploader}
          // The photo proves how the shelf looks now, so none from the library will do.
          onLibrary={undefined}
        />
      </div>
    </>
  );
}
