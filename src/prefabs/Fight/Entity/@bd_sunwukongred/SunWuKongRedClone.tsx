import { clone } from '../@bd_sunwukong/SunWuKongClone'

export default clone('SunWuKongRedClone', '#F0603C', '#9E2A18')
