const { withMainApplication } = require('expo/config-plugins');
const addCode = require('./addCode');

// React Native only limits a request's whole time (15 seconds, see src/net/client.ts). When that is up, OkHttp keeps the
// HTTP/2 connection, so one that died unnoticed, as when the phone changes its network, would fail every further request.
// Only after a silence does OkHttp test it. An upload is silent for longer, while the phone sends.
const newSrc = `    com.facebook.react.modules.network.NetworkingModule.setCustomClientBuilder { client ->
      client.addInterceptor { chain ->
        val isUpload = chain.request().body?.contentType()?.type == "multipart"
        val limited = if (isUpload) chain else chain.withReadTimeout(14, java.util.concurrent.TimeUnit.SECONDS)
        limited.proceed(chain.request())
      }
    }`;

/** Lets the app recover from a dead connection to the services. */
module.exports = (config) =>
  addCode(config, withMainApplication, { tag: 'connections', anchor: /loadReactNative\(this\)/, newSrc });
