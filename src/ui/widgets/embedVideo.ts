import { Settings } from '@/settings';

/**
 * Creates an HTML page that plays a video of the video platform. The page sends each state of the player to the app, as
 * "videoEvent_" and the state's number.
 */
export const embedVideo = (videoId: string, width: string, height: number): string => `<!doctype html>
<html lang="en">
  <head>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1">
  </head>
  <body style="margin: 0; background: #000">
    <div id="player"></div>
    <script>
      const api = document.createElement('script');
      api.src = ${JSON.stringify(Settings.VIDEO_PLAYER_API)};
      const firstScript = document.getElementsByTagName('script')[0];
      firstScript.parentNode.insertBefore(api, firstScript);

      window[${JSON.stringify(Settings.VIDEO_PLAYER_READY_CALLBACK)}] = () => {
        new ${Settings.VIDEO_PLAYER_CLASS}('player', {
          height: ${height},
          width: ${JSON.stringify(width)},
          videoId: ${JSON.stringify(videoId)},
          events: {
            onReady() {},
            onStateChange({ data }) {
              const event = 'videoEvent_' + JSON.stringify(data);
              // In a browser, the page is in an iframe, and postMessage needs a target origin.
              if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(event);
              else window.parent.postMessage(event, '*');
            },
          },
        });
      };
    </script>
  </body>
</html>`;
