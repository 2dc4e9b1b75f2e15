/*
 * Decides when home's season pass button is visible and what a press on it does. The button
 * appears once enough chapters are won or its lesson is completed, but stays locked until the
 * lesson is completed. The lesson itself lifts that lock for as long as it points at the button.
 */
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.SeasonPass;
using Brimvale.Common.Tutorial;

namespace Brimvale.UI.FightPanel;

public sealed partial class FightPanel
{
    SceneObject seasonPassMenuButton;

    ISeasonPassConfig _seasonPassConfig;
    ITutorialService _tutorial;
    IPopupTextMessageService _messages;

    // The lesson may come some chapters earlier. The button that it showed stays.
    bool SeasonPassButtonIsUnlocked => _tutorial.GetIsSeasonPassCompleted()
        || _chapters.GetTopCompletedChapter() >= _seasonPassConfig.WidgetEnabledChapter;

    ISeasonPassMenuButton SeasonPassButton => seasonPassMenuButton.GetComponent<ISeasonPassMenuButton>()!;

    void Construct(ISeasonPassConfig seasonPassConfig, ITutorialService tutorial, IPopupTextMessageService messages) =>
        (_seasonPassConfig, _tutorial, _messages) = (seasonPassConfig, tutorial, messages);

    void BUTTON_SeasonPass()
    {
        if (_seasonPassHighlighted || _tutorial.GetIsSeasonPassCompleted())
            _panelService.OpenAsync<ISeasonPassPanel>(panelData: new SeasonPassPanelData()).LogFailure();
        else _messages.ShowMessage(SeasonPassButton.GetLockMessage());
    }

    void SetSeasonPassActive(bool active, bool forHighlight)
    {
        // With the needed chapter won but the lesson still to come, the button is shown locked. A
        // highlight skips this because its caller has set the state already.
        if (!forHighlight)
            SeasonPassButton.UpdateLockState(active && SeasonPassButtonIsUnlocked
                && _tutorial.GetIsSeasonPassCompleted(), forceUnlock: false);
        seasonPassMenuButton.SetActive(active);
    }
}
