/*
 * Lists the letters and offers to claim or delete them all. UpdateDisplay matches the rows to the
 * mail service's list when the panel is shown and at each OnMailUpdated until it hides. Claiming
 * everything is asynchronous: it locks both buttons, waits for the service, then reports failures
 * and opens the rewards, even if the panel was closed in between.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Mail;
using Brimvale.Common.Rewards;
using Brimvale.Common.Settings;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.UI.Mail;

/// <summary>The mailbox: a row for each letter, newest first.</summary>
public sealed class MailPanel : UIPanel<UIMailPanelData>, IMailPanel
{
    Template<LetterBehaviour> letterPrefab;
    SceneObject letterParent;
    SceneObject noMailLabel;
    Button deleteAllButton;
    Button claimAllButton;

    readonly List<LetterBehaviour> letters = [];
    IMailService _mailService;
    IInstantiator _instantiator;
    IRewardsService _rewardsService;
    MailNotices _notices;
    /// <summary>
    /// True from the start of a claim to its end, also if it throws. Both buttons stay off
    /// meanwhile, so no letter is deleted or claimed again under a running claim.
    /// </summary>
    bool _isClaiming;

    void Construct(IMailService mail, IInstantiator instantiator, IRewardsService rewards) =>
        (_mailService, _instantiator, _rewardsService, _notices) = (mail, instantiator, rewards, instantiator.Create<MailNotices>());

    public override void OnShowStart()
    {
        _mailService.OnMailUpdated += UpdateDisplay;
        UpdateDisplay();
    }

    protected override void OnHideStart() => _mailService.OnMailUpdated -= UpdateDisplay;

    protected override void OnHideEnd() => _panelData?.OnHideEnd?.Invoke();

    protected override void OnDestroyed()
    {
        // Covers a panel destroyed without being hidden; removing a handler that is not there does
        // nothing.
        _mailService.OnMailUpdated -= UpdateDisplay;
        base.OnDestroyed();
    }

    void UpdateDisplay()
    {
        // A copy, because the service hands out its own list, which can change later.
        List<ILetterServiceItem> live = [.. _mailService.GetLetters()];
        foreach (var row in letters.FindAll(row => !live.Contains(row.GetServiceItem())))
        {
            letters.Remove(row);
            row.Object.SetActive(false);
            row.Object.Destroy();
        }
        // A letter keeps its row as long as its item stays the same object; new ones get a row.
        // The index then puts every row in the order of the service, newest first.
        foreach (var (place, letter) in live.Index())
            (letters.Find(row => row.GetServiceItem() == letter) ?? AddRow(letter)).Object.SiblingIndex = place;

        noMailLabel.SetActive(live.Count == 0);
        deleteAllButton.Interactable = !_isClaiming && live.Count > 0;
        claimAllButton.Interactable = !_isClaiming && live.Exists(letter => letter.CanBeClaimed());
    }

    LetterBehaviour AddRow(ILetterServiceItem letter)
    {
        var row = _instantiator.Instantiate(letterPrefab, letterParent);
        row.Show(letter);
        letters.Add(row);
        return row;
    }

    void BUTTON_OnDeleteAllClick()
    {
        // Asks for confirmation only if rewards would be lost.
        if (_mailService.GetUnclaimedLetters().Count == 0) _mailService.DeleteAllLetters();
        else _panelService.Open<IConfirmationPanel>(
            new ConfirmationPanelData(_mailService.DeleteAllLetters) { Warning = "mail.clear.text" });
    }

    void BUTTON_OnClaimAllClick() => ClaimRewardsAsync().LogFailure("[MainPanel] ClaimRewardsAsync failed:");

    // What the server has given out is granted even if the panel was closed meanwhile.
    async Task ClaimRewardsAsync()
    {
        // Taken before the claim, as a list of its own, so that letters which leave the mailbox
        // meanwhile can still be checked below.
        var asked = _mailService.GetUnclaimedLetters();
        _isClaiming = true;
        UpdateDisplay();
        try
        {
            var rewards = await _mailService.ClaimAllLettersRewardsAsync();
            // Whatever is not marked as claimed by now has failed. If 2 of 3 letters were paid,
            // the notice speaks of the third, the 2 letters' rewards open, and the panel stays
            // open for another try.
            var missed = asked.FindAll(letter => letter.GetStatus() != LetterStatus.Claimed);
            if (missed.Count > 0) _notices.TellOfFailure(missed);
            if (rewards.Count > 0)
                _rewardsService.OpenRewards(rewards, EAnalyticsPlacementType.mail, missed.Count > 0 ? null : CloseIfOpen);
        }
        finally
        {
            _isClaiming = false;
            // The flag is reset first, or the redraw would leave the buttons off.
            if (IsActiveAndEnabled) UpdateDisplay();
        }
    }

    void CloseIfOpen()
    {
        if (IsActiveAndEnabled) Close();
    }
}
