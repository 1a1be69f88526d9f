import type { CodeType } from '@mobile/feature-kit';
import { isNativePhone, normalizeCode } from '@mobile/platform';
import { XBody, XBox, XButton, XFooter, XHeader, XNumberInput, XPage } from '@team_tovi/kelpa';
import { useState } from 'react';
import { Navigate } from 'react-router-dom';
import { ScannerToolErrorModal } from '../components/ScannerToolErrorModal';
import { CAMERA_PAGE, useScanner } from '../contexts/use-scanner';
import { useSubmitCode } from '../submit-code/use-submit-code';
import { codeFields } from './code-fields';

/** The scanner's page for typing a code. There is a field for each type of code that the page has asked for. */
export function ScannerToolType() {
  const { state: request, goBack, goToOrBack: leaveFor } = useScanner();
  const { submitCode, failure, setFailure } = useSubmitCode();
  const [typed, setTyped] = useState<{ type: CodeType; value: string }>();

  const isEmpty = !normalizeCode(typed?.value ?? '');
  function search() {
    if (typed && !isEmpty) submitCode(typed.value, typed.type);
  }

  // After a reload of the page nobody waits for a code any more.
  if (!request) return <Navigate to="/" replace />;
  return (
    <XPage>
      <XHeader title="Insira o código manualmente" onBack={goBack} />
      <XBody>
        <XBox gap="l">
          {codeFields(request).map(({ type, placeholder, canScan }) => (
            <XNumberInput
              key={type}
              placeholder={placeholder}
              value={typed?.type === type ? typed.value : ''}
              onChange={({ target }) => setTyped({ type, value: target.value })}
              onKeyDown={({ key }) => key === 'Enter' && search()}
              onScan={canScan && isNativePhone() ? () => leaveFor(CAMERA_PAGE) : undefined}
            />
          ))}
        </XBox>
      </XBody>
      <XFooter>
        <XButton text="Buscar" size="xl" disabled={isEmpty} onClick={search} />
      </XFooter>
      <ScannerToolErrorModal
        showModalError={failure !== undefined}
        errorMsg={failure?.error}
        onCloseModalErrorHandler={() => setFailure(undefined)}
      />
    </XPage>
  );
}
