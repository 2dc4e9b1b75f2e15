/*
 * Shows the season's ladder, with a preview of the next stage and the player's hero above it.
 * UpdateLayout is the centre: it takes the last battle's result from the service, has the items
 * redraw themselves, and switches between the playing and the completed layout. The position on
 * the ladder comes from the service's selection index, which also picks the preview. When the
 * season ends the panel closes itself with a message.
 */
using Brimvale.Common.BattleRush;
using Brimvale.Common.Campaign;
using Brimvale.Common.GameFlow;
using Brimvale.Common.Localization;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;
using Brimvale.UI.Units;

namespace Brimvale.UI.Events.BattleRush;

/// <summary>The ladder of prizes, under a view of the next stage.</summary>
public sealed class UIBattleRushPanel : UILiveEventPanel<IBattleRushService, UIPanelData>, IBattleRushPanel
{
    const float EndedMessageSeconds = 2;

    List<UIBattleRushItem> battleRushItems = [];
    float battleRushItemAnimationDuration = 0.5f, battleRushItemAnimationDelay = 0.5f;
    List<SceneObject> playLayout = [], completedLayout = [];
    SceneryView chapterPreview;
    UIUnitDisplay unitDisplay;
    Text chapterTitle;
    IGameFlowService _gameFlow;
    IMainChapterService _chapters;
    ILocalizationService _localization;
    IPopupTextMessageService _messages;
    /// <summary>
    /// Lets the closing and its message happen once, however often the state changes afterwards.
    /// </summary>
    bool _isOver;

    void Construct(IGameFlowService gameFlow, IMainChapterService chapters, ILocalizationService localization,
        IPopupTextMessageService messages) =>
            (_gameFlow, _chapters, _localization, _messages) = (gameFlow, chapters, localization, messages);

    protected override void Play()
    {
        if (_eventService.IsOngoing) _gameFlow.GoToBattleRushScenePreloader();
    }

    protected override void ShowRules() => _panelService.Open<IBattleRushRulesPanel>();

    /// <summary>
    /// Claims the lowest stage that is ready, one per press, by the same path as a click on the
    /// item.
    /// </summary>
    protected override void ClaimRewards() => battleRushItems.Find(item => item.CanBeClaimed)?.BUTTON_OnClick();

    protected override void OnEventStateChanged()
    {
        if (_eventService.IsOngoing || _isOver) return;

        _isOver = true;
        Close();
        _messages.ShowMessage(_localization.GetTranslation("events.over"), EndedMessageSeconds);
    }

    protected override void UpdateLayout()
    {
        base.UpdateLayout();
        var hasJustWon = _eventService.GetPendingBattleResult() == PendingBattleResult.Win;
        // Reset as soon as it is read, or the next layout update would play the win again.
        _eventService.ResetPendingBattleResult();
        UpdateItemsStatus(animate: hasJustWon);

        // With seven items, a selection index of 7 means that none is left to fight.
        var isCompleted = _eventService.GetSelectionIndex() >= battleRushItems.Count;
        playLayout.ForEach(part => part.SetActive(!isCompleted));
        completedLayout.ForEach(part => part.SetActive(isCompleted));
        UpdateChapterPreview(isCompleted);
    }

    // The stage that was won lights up first, then the next one loses its lock.
    void UpdateItemsStatus(bool animate)
    {
        // With next at 3, item 2 starts after 0.5 seconds and item 3 after 1, just as item 2
        // finishes. With next at 0 no stage has been won, so nothing animates.
        var (next, duration) = (_eventService.GetSelectionIndex(), battleRushItemAnimationDuration);
        foreach (var (index, item) in battleRushItems.Index())
        {
            item.UpdateRewardDisplay(index);
            item.UpdateStatus(animate && next > 0 && (index == next - 1 || index == next), duration,
                battleRushItemAnimationDelay + (index == next ? duration : 0));
        }
    }

    void UpdateChapterPreview(bool isCompleted)
    {
        chapterPreview.Drawing = _eventService.GetCurrentDifficultyChapterDefinition().GetMenuImageRectangle();
        // Stages count from 0 but are shown from 1.
        chapterTitle.SetKey("rush.stage", _eventService.GetSelectionIndex() + 1);
        // Without an equipped hero the chapter is still shown, and the unit display is left
        // untouched.
        if (_chapters.GetEquippedHeroDefinition() is not { } hero) return;

        unitDisplay.DisplayUnitAsync(hero).LogFailure();
        if (isCompleted) unitDisplay.PlayAnimationClip(ClipNames.Victory);
    }
}
