// The user agreement and the privacy policy. The testers' build carries a web page of each, see vite.config.ts.
export const documents = {
  user: {
    title: '用户协议',
    text: [
      '欢迎来到《泥人守关记》。开始游戏，表示你已读过并同意这份协议。',
      '一、账号：你的账号跟着这台设备。清除浏览器数据后，可能无法再找回。',
      '二、公平：请不要用外挂、篡改数据或其他办法影响别人的游戏。被发现的账号可能会被停用。',
      '三、昵称和留言：请文明用语，不要冒充他人，也不要发布违法内容。',
      '四、虚拟物品：金币、灵玉、英雄和灵宠只能在游戏里使用，不能换成现金。',
      '五、适度游戏：合理安排时间，享受健康生活。',
    ],
  },
  privacy: {
    title: '隐私政策',
    text: [
      '这里写着游戏会用到哪些资料，以及用来做什么。',
      '一、设备编号：用来找到你的账号和进度。',
      '二、游戏进度、昵称和头像：保存在游戏服务器上，昵称和头像会出现在排行榜里。',
      '三、出错记录：游戏出错时，会发送出错的内容、版本和画面名称，方便我们修好它。',
      '四、姓名和身份证号：只用于实名认证的核对，不保存，也不写进任何记录。',
      '五、不同意也没关系：不同意时，这些资料不会被读取，游戏也不会开始。',
    ],
  },
}
export type DocumentName = keyof typeof documents

/** From the page's own address. */
export const fileOf = (name: DocumentName) => `agreements/${name}.html`
