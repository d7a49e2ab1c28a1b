export const stakingTexts = {
  staking: {
    common: {
      title: 'Staking',
      redeem_funds: 'Redeem funds',
      cancel_funds: 'Cancel funds',
      back_to_wallets: 'Back to Wallets',
      back_to_wallet: 'Back to Wallet',
      apy: 'apy',
      stake: 'Stake',
      up_to: 'Up to {{ apy }}%',
      invitation: 'Up to {{ apy }}%!',
      asset_title: '{{ symbol }} Staking',
    },
    questionnaire: {
      to_complete: 'Complete the questionnaire to start staking.',
      failed:
        'Based on the results of your staking appropriateness assessment, we cannot offer you our staking services. Please resubmit your staking assessment in 15 days from the date of your last attempt.',
    },
    request: {
      denied: 'Staking is currently unavailable',
      unknown_title: 'Staking status unknown',
      unknown:
        'The exchange did not answer, so your request may have been carried out. We are reading your staking plans and balances again. Please check them before you try again.',
      unsettled:
        'We are still looking up your last staking request for this asset. Please try again in a moment.',
    },
    balance_header: {
      available_balance: 'Available balance',
      total_reward: 'Total reward',
      pending_reward: 'Pending reward',
    },
    body: {
      total_pending: 'Total Pending:',
      avg_apy: 'Average APY:',
      passive_earned: 'Passive Income Earned:',
    },
    rewards_history: {
      title: 'Rewards history',
      product_earned: '{{product}} Earned',
      no_rewards: 'There are no rewards yet',
    },
    staking_redeemed: {
      cancel_text: 'Your staking plan has now been cancelled',
      cancel_desc: 'Your staked assets will now be returned to your wallet.',
      success_title: 'Your {{value}}\u00a0{{symbol}} redemption is now being processed',
      success_text:
        'Your staking assets will now be redeemed and returned back to your asset wallet after the delay period ({{days}} day(s)) has passed.',
      success_text_cancel:
        'Your staking assets will now be redeemed and returned back to your asset wallet instantly.',
    },
    choose_redeem_policy: {
      all: 'all',
      standard_description:
        'Redeem your assets within {{ day }} day(s) and collect {{ percent }} of all earned rewards through the entire staking period.',
      instant: 'Instant',
      instant_description: 'Redeem assets instantly and collect no reward through entire staking period.',
      standard: 'Standard',
    },
    redeem_disclaimer: {
      title: 'Please read this carefully.',
      subtitle:
        'By proceeding to opt-in to staking services, you acknowledge and accept the statements set out below.',
      paragraph:
        'If you opt-out of staking services, you will no longer earn any staking rewards on the crypto-asset in your account. You will have no ability to claim any staking rewards and will have no rights against QOVA for lost revenue or otherwise on the basis that we did not advise you as to the implications of opting-out from staking services. \n \nYou cannot opt-out of ETH staking at this time.',
    },
    redeem_option: {
      delay: 'Delay',
      penalty: 'Penalty',
      total_amount: 'Total amount',
      recommended: 'Recommended',
    },
    redeem_confirmation: {
      cancel_title: 'Cancel staking plan',
      desc_redeem: 'You will no longer earn rewards on staked asset after you have unstaked your funds.',
      desc_cancel:
        'Your assets will be returned to your wallet with no reward penalty. You may stake your assets into a staking plan at any time.',
      delay: 'Delay',
      main_text_redeem: 'Are you sure you would like to redeem ',
      main_text_cancel_prefix: 'Are you sure you would like to cancel your ',
      main_text_cancel_suffix: '\u00a0{{ symbol}} staking plan?',
      amount: 'Amount',
    },
    staking_success: {
      is_staked: 'Your {{symbol}} is staked!',
      added: 'Your {{symbol}} has been added to your staking plan!',
      description1: 'You will generate ',
      description2:
        ' staking rewards on all assets in this staking plan. You may add more funds to this staking pool at any time to increase your rewards.',
      disclaimer:
        'You may unstake your assets within {{value}} hour(s) to avoid any staking reward penalties for early withdrawal.',
      apy: 'Apy',
      pending_amount: 'Pending amount',
    },
    plan_selection: {
      plan_selection: 'Plan selection',
    },
    plan: {
      fixed: 'Fixed',
      flexible: 'Flexible',
      unstake_delay: 'Unstake Delay',
      days: '{{ days }} day(s)',
      no_delay: 'None',
      locked: 'Locked',
      generated: 'Your rewards will be generated ',
      daily: 'daily',
      weekly: 'weekly',
      monthly: 'monthly',
      three_days: 'every three days',
      description_flexible: 'Flexible staking plans allow you to unstake your assets quickly.',
      description_fixed:
        'Fixed staking plans offer higher reward percentages but may take longer to redeem your funds.',
      description_locked:
        'This plan is currently locked. You cannot redeem your staking plan until further notice.',
    },
  },
  add_funds_staking: {
    title: 'Add funds',
    label: 'How much to stake?',
    not_enough_funds: 'Not enough funds',
    not_enough_funds_extended: 'You do not have enough funds',
    invalid_amount: 'Invalid amount',
    minimum: 'Minimum value ',
  },
  redeem_funds_staking: {
    title: 'Redeem funds',
    label: 'How much to unstake?',
    out_disabled: 'Redemption funds is currently unavailable',
  },
  redeem_confirmation: {
    amount: 'amount',
  },
  staking_questionnaire: {
    title: 'Staking Assessment Results',
    desc1:
      'We regret to inform you that based on your staking appropriateness assessment answers, we cannot offer you our staking services at this time. We encourage you to review our Educational Resources and try the assessment again later. ',
    desc2:
      'Thank you for participating in our staking appropriateness assessment. Based on your answers, we have determined that you require further knowledge of staking, prior to staking on QOVA. ',
    desc3: 'You have the opportunity to ',
    desc4: 'retake the assessment after 15 days',
    desc5:
      '. We encourage you to use this time to enhance your understanding of staking on QOVA by reviewing our educational resources. After 15 days, you will receive a notification to retake the assessment.',
  },
};
