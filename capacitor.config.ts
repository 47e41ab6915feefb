/** The phone shell around the built client; its command-line tool reads this file. */
const config = {
  appId: 'app.velmora.client',
  appName: 'Velmora',
  webDir: 'dist',
  plugins: {
    // Requests go through the phone's own network code: a backend without CORS headers serves it.
    CapacitorHttp: { enabled: true },
    SplashScreen: { launchAutoHide: true },
  },
};

export default config;
