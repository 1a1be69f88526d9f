import { IonApp, IonPage, IonRouterOutlet, setupIonicReact } from '@ionic/react';
import { IonReactRouter } from '@ionic/react-router';
import '@ionic/react/css/core.css';
import { useEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { Route, Routes, useLocation, useNavigate } from 'react-router-dom';

setupIonicReact({ mode: 'ios', animated: false });

let mounts = 0;
function Mod({ name }: { name: string }) {
  const nav = useNavigate();
  const loc = useLocation();
  const [id] = useState(() => ++mounts);
  const [n, setN] = useState(0);
  useEffect(() => {
    console.log('mount', name, id);
    return () => console.log('unmount', name, id);
  }, [name, id]);
  return (
    <IonPage>
      <div data-testid={`page-${name}`} style={{ overflow: 'auto', height: '100%' }}>
        <h1>
          {name} #{id} n={n} path={loc.pathname} state={JSON.stringify(loc.state)}
        </h1>
        <button type="button" onClick={() => setN(n + 1)}>
          inc {name}
        </button>
        {['/', '/a/list', '/a/detail', '/b/list', '/scanner'].map((p) => (
          <button type="button" key={p} onClick={() => nav(p, { state: { from: name, n } })}>
            {name} to {p}
          </button>
        ))}
        <button type="button" onClick={() => nav(-1)}>
          {name} back
        </button>
        <button type="button" onClick={() => nav('/a/list', { replace: true })}>
          {name} replace /a/list
        </button>
        <Routes>
          <Route path="list" element={<p>{name} list</p>} />
          <Route path="detail" element={<p>{name} detail</p>} />
          <Route path="*" element={<p>{name} other</p>} />
        </Routes>
      </div>
    </IonPage>
  );
}

createRoot(document.getElementById('root') as HTMLElement).render(
  <IonApp>
    <IonReactRouter>
      <IonRouterOutlet>
        <Route path="/" element={<Mod name="home" />} />
        <Route path="/a/*" element={<Mod name="a" />} />
        <Route path="/b/*" element={<Mod name="b" />} />
        <Route path="/scanner/*" element={<Mod name="scanner" />} />
      </IonRouterOutlet>
    </IonReactRouter>
  </IonApp>,
);
