/*
 * Works only in passing: once shown it closes itself, and the end of hiding does the work, so the
 * reward panel or message comes up after this panel has gone. Construct must have supplied the
 * three services before then. One of three outcomes follows: the rewards gathered, a note that the
 * highest level is reached, or the stars still missing.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.PopupTextMessage;
using Brimvale.Common.Rewards;
using Brimvale.UI.Panels;

namespace Brimvale.Desktop.StandIns;

/// <summary>In place of the power panel: opens the chests of the levels reached, or says how far the next one is.</summary>
public sealed class LevelChestsAtOnce : UIPanel, IUIPlayerPowerPanel
{
    const float MessageSeconds = 2;

    IPlayerLevelService _levels;
    IPopupTextMessageService _messages;
    ILocalizationService _texts;

    void Construct(IPlayerLevelService levels, IPopupTextMessageService messages, ILocalizationService texts) =>
        (_levels, _messages, _texts) = (levels, messages, texts);

    protected override void OnShowEnd() => Close();

    protected override void OnHideEnd()
    {
        var granted = new List<IRewardInfo>();
        // The upper bound is included: with 3 from GetOpenedRewards and player level 5, the loop
        // opens rewards for 3, 4 and 5; starting from 6 it opens none.
        for (var level = _levels.GetOpenedRewards(); level <= _levels.GetPlayerLevel(); level++) granted.AddRange(_levels.OpenNextReward());
        _levels.SetHasShownOnboarding(true);

        if (granted.Count > 0) _panelService.Open<IRewardPanel>(new UIRewardPanelData(granted) { PlayLevelUpSound = true });
        else if (_levels.IsMaxLevel()) _messages.ShowMessage(_texts.GetTranslation("playerLevel.highest"), MessageSeconds);
        else _messages.ShowMessage(_texts.GetTranslation("playerLevel.missing", _levels.GetMissingStarsForNextLevel()), MessageSeconds);
    }
}
