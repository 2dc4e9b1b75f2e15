/*
 * Shows a letter in full and lets the player claim its rewards. OnShowStart fills the panel from
 * its data, and UpdateButtons then offers either claiming or closing. A claim goes through the
 * mail service and ends in OnClaimed or OnClaimFailed, which may come after the panel was closed.
 * While enabled, the panel also closes itself if its letter leaves the mailbox.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Mail;

/// <summary>One letter, unfolded.</summary>
public sealed class LetterPanel : UIPanel<UILetterPanelData>, ILetterPanel
{
    Text titleLabel;
    Text descriptionLabel;
    UITimerDisplay timerDisplay;
    SceneObject rewardsContainer;
    LetterRewards _rewards;
    Button closeButton;
    Button claimButton;

    IMailService _mailService;
    IRewardsService _rewardsService;
    MailNotices _notices;

    ILetterServiceItem Letter => _panelData.LetterServiceItem;

    void Construct(IMailService mail, IRewardsService rewards, IInstantiator instantiator) =>
        (_mailService, _rewardsService, _notices) = (mail, rewards, instantiator.Create<MailNotices>());

    public override void OnShowStart()
    {
        if (_panelData == null) return;
        (titleLabel.Value, descriptionLabel.Value) = (Letter.GetTitle(), Letter.GetDescription());
        rewardsContainer.SetActive(Letter.GetRewards() != null);
        _rewards.Show(Letter);
        timerDisplay.SetEndTime(Letter.GetExpirationDate(), isServerTime: true);
        UpdateButtons();
    }

    // A letter that can be claimed has no button to close it.
    public override bool OnBackPressed()
    {
        Close();
        return true;
    }

    protected override void OnEnabled() => _mailService.OnMailDeleted += CloseIfDeleted;

    protected override void OnDisabled() => _mailService.OnMailDeleted -= CloseIfDeleted;

    /// <summary>
    /// Also makes the claim button usable again, so that a claim that failed can be repeated.
    /// </summary>
    void UpdateButtons()
    {
        claimButton.Interactable = true;
        claimButton.Object.SetActive(Letter.CanBeClaimed());
        closeButton.Object.SetActive(!Letter.CanBeClaimed());
        _rewards.UpdateDisplay(Letter.GetStatus() == LetterStatus.Claimed);
    }

    void CloseIfDeleted()
    {
        // Compares by reference, which holds after a merge because MailService keeps its items.
        // GetLetters also drops expired letters first.
        if (_panelData != null && !_mailService.GetLetters().Contains(Letter)) Close();
    }

    void BUTTON_OnClaimClick()
    {
        // Blocks a second press until the answer has come.
        claimButton.Interactable = false;
        _mailService.ClaimLetterRewards(Letter, OnClaimed, OnClaimFailed);
    }

    // What the server has given out is granted even if the letter was put away meanwhile.
    void OnClaimed(List<IReward> rewards)
    {
        _rewardsService.OpenRewards(rewards, EAnalyticsPlacementType.mail, () =>
        {
            if (IsActiveAndEnabled) Close();
        });
        if (IsActiveAndEnabled) UpdateButtons();
    }

    void OnClaimFailed()
    {
        // The mail service may already have removed the letter and thereby closed this panel, so
        // the notice comes first and the buttons are touched only if it is still open.
        _notices.TellOfFailure([Letter]);
        if (IsActiveAndEnabled) UpdateButtons();
    }
}
