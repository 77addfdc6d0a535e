import '@fontsource/noto-sans-sc/900.css'
