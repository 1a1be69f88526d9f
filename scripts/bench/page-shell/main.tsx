import '../../../app/page-shell.css';
import { IonApp, IonContent, IonPage, IonRouterOutlet, setupIonicReact } from '@ionic/react';
import { IonReactRouter } from '@ionic/react-router';
import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { Route } from 'react-router-dom';

const ROWS = Array.from({ length: 1000 }, (_, index) => `Linha ${index + 1}`);
// The router complains in the console if nobody decides about its next version.
const future = { v7_startTransition: false, v7_relativeSplatPath: false };

setupIonicReact({ mode: 'ios' });

/**
 * What every app on this page shell needs, and a list of the plainest rows, with which the app's lists are compared.
 */
function Page() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <IonPage>
      <IonContent>
        <button type="button" onClick={() => setIsOpen(!isOpen)}>
          Lista
        </button>
        {isOpen && (
          <ul>
            {ROWS.map((row) => (
              <li key={row}>{row}</li>
            ))}
          </ul>
        )}
      </IonContent>
    </IonPage>
  );
}

const root = document.getElementById('root');
if (root) {
  createRoot(root).render(
    <IonApp>
      <IonReactRouter future={future}>
        <IonRouterOutlet>
          <Route path="/" element={<Page />} />
        </IonRouterOutlet>
      </IonReactRouter>
    </IonApp>,
  );
}
