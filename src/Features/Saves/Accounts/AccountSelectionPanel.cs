/*
 * Lets the player pick one of two accounts and reports the choice when the panel hides. _answer
 * holds what will be reported: it starts as the cancel action, and a confirmed choice replaces it
 * just before closing. A choice therefore passes through the confirmation panel, CloseWith and
 * OnHideStart, while closing by any other way cancels.
 */
using Brimvale.Common.Accounts;
using Brimvale.Common.Campaign;
using Brimvale.Common.Currencies;
using Brimvale.Common.Localization;
using Brimvale.Common.Settings;
using Brimvale.Engine.Interface;
using Brimvale.UI.Panels;

namespace Brimvale.Features.Accounts;

/// <summary>"Two journeys": shows both accounts, and asks once more before one of them is given up.</summary>
public sealed class AccountSelectionPanel : UIPanel<UIAccountsSelectionPanelData>, IAccountSelectionPanel
{
    const string DiamondIconPriceTag = "<size=130%><icon=icon-diamond></size> ";

    Text currentAccountChapterText, currentAccountDiamondsText, otherAccountChapterText, otherAccountDiamondsText;
    StringWithTranslation _chapterTextTemplate;
    IMainChapterService _mainChapterService;
    IDiamondsService _diamondsService;
    Action? _answer;

    void Construct(IMainChapterService mainChapterService, IDiamondsService diamondsService) =>
        (_mainChapterService, _diamondsService) = (mainChapterService, diamondsService);

    public override void OnShowStart()
    {
        _answer = _panelData.OnCancel;
        Show(currentAccountChapterText, currentAccountDiamondsText, _mainChapterService.GetTopCompletedChapter(),
            _diamondsService.GetAmount());
        Show(otherAccountChapterText, otherAccountDiamondsText, _panelData.OtherAccountChapter, _panelData.OtherAccountDiamondAmount);
    }

    // However the panel goes, the sign-in that waits for it gets an answer.
    protected override void OnHideStart()
    {
        var answer = _answer;
        // Cleared before the call, so a second hide, even one that the answer itself causes,
        // reports nothing.
        _answer = null;
        answer?.Invoke();
    }

    void Show(Text chapter, Text diamonds, long chaptersWon, long amount)
    {
        // Shows the chapter being played, not the last one won: with 0 completed it says 1.
        chapter.SetKey(_chapterTextTemplate.Key, chaptersWon + 1);
        diamonds.Value = DiamondIconPriceTag + NumberFormatter.FormatCompared(amount);
    }

    void BUTTON_OnCurrentAccountSelected() => Confirm(CurrentAccountSelectedConfirmed);

    void BUTTON_OnOtherAccountSelected() => Confirm(OtherAccountSelectedConfirmed);

    void BUTTON_OnCancel() => Close();

    void CurrentAccountSelectedConfirmed() => CloseWith(_panelData.OnCurrentAccountSelected);

    void OtherAccountSelectedConfirmed() => CloseWith(_panelData.OnOtherAccountSelected);

    /// <summary>
    /// Nothing is decided yet. If the player declines, this panel keeps its cancel answer and stays
    /// open for another choice.
    /// </summary>
    void Confirm(Action confirmed) =>
        _panelService.Open<IConfirmationPanel>(new ConfirmationPanelData(confirmed) { Warning = "account.choose.confirm" });

    void CloseWith(Action answer)
    {
        // This panel may have gone while the confirmation was open. Its answer has then been
        // given, and must not be followed by another.
        if (_answer == null) return;
        _answer = answer;
        Close();
    }
}
