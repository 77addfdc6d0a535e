import '@fontsource/lilita-one/400.css'
import '@fontsource/noto-sans-sc/700.css'
import '@chinese-fonts/mksjh/dist/MaokenAssortedSans1.30/result.css'
