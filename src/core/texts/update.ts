export const update = {
  title: 'Update Available',
  message:
    'There is an important new update for Ulmara.\nWithout this update, we cannot assure your mobile application will work properly.',
  download_message: 'Please download the newest version of Ulmara\nfrom $t({{store}}) to continue.',
  download_action: 'Download Update',
  app_store: 'the App Store',
  play_store: 'the Google Play Store',
  firebase: 'Firebase App Distribution',
};
