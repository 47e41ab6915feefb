/** The native shell around the built client. Capacitor's command-line tool reads this file. */
const config = {
  appId: 'app.velmora.client',
  appName: 'Velmora',
  webDir: 'www',
  plugins: {
    // Requests use the phone's own network stack, so the backend needs no CORS headers.
    CapacitorHttp: { enabled: true },
    SplashScreen: { launchAutoHide: true },
  },
};

export default config;
