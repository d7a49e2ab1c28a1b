/** Example of a privacy policy. Not used by any screen yet. */
export const privacyPolicy = `
  <h2>ABOUT THIS POLICY</h2>
  <p>This policy tells you how QOVA handles personal information: what we collect, why we need it, who sees it, how long we keep it and what you can ask of us. It is written in everyday words; the contracts that you have with us stand beside it.</p>
  <p>It applies to everybody who visits our web site, uses our mobile app, opens an account with us or writes to us, and to people whom our customers name to us, such as trusted contacts. Where somebody acts for you, such as a person with your power of attorney, it covers what we learn about them as well.</p>
  <p>It does not cover web sites, wallets or networks that belong to others, even where our app leads to them. Please read what their owners say about your information there. The same holds for the networks on which crypto-assets move: nobody can change or delete what has been written there, and nor can we.</p>
  <p>We may change this policy when our services or the law change. The newest version is always in the app, and we tell you ahead of any change that matters to you. If you go on using your account after a change has come into force, the new version holds for you.</p>

  <h2>WHAT PERSONAL INFORMATION IS</h2>
  <p>Personal information is whatever says something about a person who can be recognized by it, alone or together with other facts. Your name, your date of birth and your account number are examples. It makes no difference whether it is written on paper, stored on a computer or said on the telephone.</p>
  <p>Business contact details that are used only to reach somebody at work are not covered, nor are figures from which nobody can be recognized any more. Such figures help us to see, for example, how many people use a part of the app.</p>
  <p>A public blockchain shows transactions and addresses to everybody. By itself an address names nobody, but we treat it as personal information as soon as we know whose it is. We then guard it as we guard everything else that we know of you.</p>

  <h2>WHAT WE COLLECT, AND WHAT FOR</h2>
  <p>We collect only what we need for the purposes named below. Some of it we must have by law before you may trade, and some is up to you: our forms say which is which. What we collect depends on the services that you use:</p>
  <ul>
    <li>who you are: your name, date of birth, address, phone number and e-mail address;</li>
    <li>proof of it: pictures of identity documents and of your face, and what our checks of them found;</li>
    <li>your circumstances: your occupation, income, assets and experience with investments;</li>
    <li>your money: bank accounts, deposits, withdrawals, balances, orders and trades;</li>
    <li>your devices: their kind, language and network address, and how the app is used on them;</li>
    <li>what you tell us in messages, calls, reports and surveys.</li>
  </ul>
  <p>We pass on as much as a purpose needs and no more, and only to those who have a part in it. These are the purposes, and we use it for no others without asking you first:</p>
  <ul>
    <li>to open your account and to keep it running;</li>
    <li>to check that you are who you say you are;</li>
    <li>to judge whether our services suit you, as the regulators ask of us;</li>
    <li>to carry out your orders, deposits, withdrawals and transfers;</li>
    <li>to keep records of them and to send you statements;</li>
    <li>to protect you and us from fraud, theft and misuse;</li>
    <li>to find and report money laundering, as the law requires;</li>
    <li>to answer your questions and to settle complaints;</li>
    <li>to tell you about changes of our services, fees and terms;</li>
    <li>to find faults in our app and to make it better;</li>
    <li>to send you news and offers, if you have agreed to that;</li>
    <li>to do whatever else a law or a court obliges us to do.</li>
  </ul>
  <p>If we ever need your information for something new, we tell you what it is and ask for your consent before we begin. You are free to say no, and we then do without it wherever the service allows that.</p>
  <p>We never sell personal information. Nor do we let others use it for advertising of their own.</p>

  <h2>YOUR CONSENT</h2>
  <p>We collect, use and pass on your information with your knowledge and consent. You give it when you open an account, when you tick a box, or when you hand us something whose purpose is plain. How we ask depends on how sensitive the information is: for pictures of your documents we always ask expressly.</p>
  <p>You may take your consent back at any time, unless a law or a contract stands against it. We then tell you what follows from that: without some of your information we cannot keep an account for you. A contract or a law may, for example, oblige us to keep records of trades that you have already made.</p>
  <p>You can stop news and offers at any time, in the settings of the app or through the link at the foot of each such message. Messages about your account and its security still reach you. It can take a few days until a change has reached all of our systems.</p>
  <p>In some cases the law lets us act without consent, for instance to look into fraud, to follow an order of a court or to help in an emergency. We note each time that we do so, with the reason, and tell you afterwards where we may.</p>

  <h2>HOW WE COLLECT IT</h2>
  <p>Most of what we know comes from you: from forms, from the documents that you show us and from what you do in the app. If you name another person to us, please make sure that they know about it and agree.</p>
  <p>Some comes from others, such as services that check identities, banks that send us your deposits, public registers, and firms that trace where crypto-assets come from. We tell them no more about you than they need to find what we asked for.</p>
  <p>Some is noted by our systems while you use them, such as the time of a sign-in and the device that it came from. We use fair and lawful means only. We never ask you for your password or for the codes of your authenticator, in no message and in no call.</p>

  <h2>SEEING WHAT WE KNOW OF YOU</h2>
  <p>Much of your information is in the app, under Settings. You may also ask us in writing what else we hold, how we have used it and to whom we have passed it on. The more exactly you say what you want to know, the sooner we find it.</p>
  <p>Before we answer we make sure that it is you who asks. We may need a few details from you to find what you are looking for. Please never send us your password for that: we neither need it nor want it.</p>
  <p>We answer within 30 days. If we need longer, we tell you why and until when. If you need the answer in another form, because of your eyesight for example, please say so.</p>
  <p>The answer costs you nothing, or little. If there is a fee, we name it first, and you decide whether to go on. Corrections are always free.</p>

  <h2>WHERE WE MAY HAVE TO REFUSE</h2>
  <p>Sometimes we cannot show you everything: where it would reveal something about another person, where it is protected by legal privilege, or where a law forbids it. Wherever we can, we take such passages out and give you the rest of the document.</p>
  <p>The same holds for trade secrets and for information that belongs to an investigation that is still going on. Once that reason has gone, you may ask again.</p>
  <p>If we refuse, we tell you so in writing, with the reason where we may give it, and we show you the rest. You may then have our decision looked at, as described below.</p>

  <h2>KEEPING IT CORRECT</h2>
  <p>Decisions about your account rest on what we know of you, so it should be right. Please tell us when something changes; most of it you can change in the app yourself. A wrong address, for instance, can keep an important message from you.</p>
  <p>Once a year we ask you to look through your information and to confirm it. That takes a few minutes, and without it parts of the app may be closed to you until it is done.</p>
  <p>If you show us that something is wrong or incomplete, we correct it, and tell those who had it from us where that matters. If we do not agree with you, we make a note of what you said. Your note then stays with the information for as long as we keep it.</p>

  <h2>HOW LONG WE KEEP IT, AND HOW WE GUARD IT</h2>
  <p>We keep personal information for as long as the purpose needs it and the law demands it. Records of customers and transactions have to be kept for several years after an account was closed. How many years these are depends on the kind of record and on the province in which you live.</p>
  <p>After that we delete it, or change it so that nobody can be recognized by it. Copies kept for emergencies are overwritten in turn, which can take some weeks more.</p>
  <p>We guard it with measures that fit how sensitive it is: encryption, locked rooms, records of who has looked at what, and staff who see only what their work asks for. We test these measures regularly, and have them tested by others who do not work for us.</p>
  <p>Firms that work for us get only what their task needs. Their contracts oblige them to guard it as we do and to use it for nothing else. They include services that check identities, send messages, keep crypto-assets safe and store data.</p>
  <p>Some of them are outside your province or outside Canada. There your information is under the laws of that place, and its courts and authorities may ask for it. You can ask us at any time which places these are.</p>
  <p>No system is perfectly safe. If your information is lost or stolen and this could do you serious harm, we tell you and the authorities without delay. We then also say what we are doing about it, and what you can do yourself.</p>
  <p>You help most by keeping your password to yourself, by turning on 2-factor authentication and by telling us at once when something looks wrong. A customer who reports a suspicious message early often protects many others.</p>

  <h2>IF YOU THINK THAT WE DO NOT KEEP TO THIS</h2>
  <p>Please write to our privacy officer, who answers for this policy. We look into every complaint, tell you what we found, and change what has to be changed. Please say what happened and when, so that we can look in the right place.</p>
  <p>If our answer does not satisfy you, you can turn to the privacy commissioner of Canada or to that of your province. Both are independent of us, and asking them costs nothing.</p>

  <h2>QUESTIONS AND COMPLAINTS</h2>
  <p>We are glad to explain anything in this policy. You can write to us from the app at any time. If you prefer to talk, ask us to call you and name a time that suits you.</p>
  <p>Please put your name and your user name on a letter, but neither account numbers nor codes. Letters reach our privacy officer at this address:</p>
`;
