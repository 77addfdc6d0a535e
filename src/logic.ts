// The whole game behind the loading screen: every class is loaded and so has its name.
import.meta.glob(
  [
    './game/**/*.ts',
    './fight/**/*.ts',
    './home/**/*.ts',
    './advisor_pets/**/*.ts',
    './commerce/**/*.ts',
    './modes/**/*.ts',
    '!**/*.test.ts',
  ],
  { eager: true },
)
