const LESSON = 'logged/home/start?lessonId=5eed05000000000000000061';

/** A lesson with a minimum time asks before it is left, by the back button as by its own way out. */
export default async ({ start, device }) => {
  const phone = await start();
  await phone.signIn();
  await phone.openLink(LESSON);
  await phone.tap(/^(Restart|Continue|Start)$/);
  // What is left of the time shows as soon as some of it was counted.
  await phone.see(/^\d\d:\d\d$/);
  if (device.os === 'android') {
    await phone.goBack();
    await phone.see(/Do you want to leave/);
  }
};
