/*
 * Shows one achievement's active tier with its progress, rewards and claim button. OnShowStart
 * calls ApplyPopupContent, which picks the tier and passes its threshold and rewards to
 * ApplyProgressDisplay and ShowRewards. A claim hands _activeTierIndex to the callback in
 * _panelData and closes the popup. The debug path sets progress through the achievement service,
 * swaps fresh info into _panelData and runs ApplyPopupContent again.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Guild;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Panels;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Guilds;

/// <summary>One achievement: what it takes to reach the next tier, and what that pays.</summary>
public sealed class UIGuildHallAchievementPopup : UIPanel<UIGuildHallAchievementPopupData>, IUIGuildHallAchievementPopup
{
    UIGuildAwardIcon _icon;
    UIWindow _titleText;
    Text _descriptionText, _tierText, _tierTextBevel, _rewardSectionHeader;
    UIProgressBar _progressBar;
    List<UIRewardDisplay> _rewardDisplays = [];
    SceneObject _rewardsRoot, _maxedStateRoot, _closeButtonRoot, _claimButtonRoot, _xpCheckMark, _debugRoot;
    TextField _debugProgressInput;
    Text _debugStatusText;

    IGuildAchievementService _achievementService;
    ICheatsService? _cheatsService;
    int _activeTierIndex;

    void Construct(IGuildAchievementService achievementService, ICheatsService? cheatsService = null) =>
        (_achievementService, _cheatsService) = (achievementService, cheatsService);

    public override void OnShowStart()
    {
        _debugRoot.SetActive(_cheatsService is { CheatButtonsEnabled: true });
        ApplyPopupContent();
    }

    /// <summary>
    /// Runs again after a debug change, so the roots here are switched both on and off and nothing
    /// lingers from the state before.
    /// </summary>
    void ApplyPopupContent()
    {
        var (entry, tiers) = (_panelData.ConfigEntry, _panelData.AchievementInfo.Tiers);
        _titleText.Title = entry.DisplayName.Key;
        _descriptionText.Key = entry.Description.Key;
        _icon.Show(_panelData.IconPrefab);

        _activeTierIndex = GuildAchievementUiHelper.GetActiveTierIndex(tiers);
        // -1 means that no tier is locked or claimable, which also holds for an empty list.
        var isMaxed = _activeTierIndex < 0;
        var canClaim = !isMaxed && _panelData.OnClaimRequested != null
            && tiers[_activeTierIndex].Status == GuildAchievementTierStatus.Claimable;
        // The index equals the number of tiers before the active one: index 2 shows II here, while
        // the header below names tier 3. Index 0 and -1 show nothing.
        _tierText.Value = _tierTextBevel.Value = GuildAchievementUiHelper.FormatTierRoman(_activeTierIndex);
        _maxedStateRoot.SetActive(isMaxed);
        _rewardsRoot.SetActive(!isMaxed);
        _progressBar.Object.SetActive(!isMaxed);
        _claimButtonRoot.SetActive(canClaim);
        _xpCheckMark.SetActive(canClaim);
        _closeButtonRoot.SetActive(!canClaim);
        if (isMaxed) return;

        _rewardSectionHeader.SetKey("guild.award.reach", _activeTierIndex + 1);
        // An unknown config or tier counts as 0 throughout, which gives a full bar and no rewards.
        var tier = _panelData.ServerConfig.TierAt(_activeTierIndex);
        ApplyProgressDisplay(tier?.Threshold ?? 0);
        ShowRewards(tier?.XpReward ?? 0, tier?.CoinReward ?? 0);
    }

    void ApplyProgressDisplay(long threshold)
    {
        var progress = _panelData.AchievementInfo.Progress;
        // Progress beyond the goal is cut, so 130 of 100 reads 100 of 100.
        if (threshold > 0) progress = Math.Min(progress, threshold);
        if (threshold < 1) _progressBar.SetFullBar();
        else _progressBar.SetProgress(progress, threshold);
        _progressBar.SetKey("guild.count", NumberFormatter.FormatExact(progress), NumberFormatter.FormatExact(threshold));
    }

    void ShowRewards(long experience, long tokens)
    {
        // Amounts of 0 are left out, so tokens alone take the first display; displays without a
        // reward are hidden.
        List<GuildAmountRewardInfo> rewards = [];
        if (experience > 0) rewards.Add(new(ERewardType.GuildExperience, experience));
        if (tokens > 0) rewards.Add(new(ERewardType.GuildToken, tokens));
        foreach (var (index, display) in _rewardDisplays.Index())
        {
            display.Object.SetActive(index < rewards.Count);
            if (index >= rewards.Count) continue;
            display.Display(rewards[index]);
            if (display.GetCurrentlyDisplayedItem() is UIAmountRewardDisplay counted)
                counted.SetAmountTextExact(rewards[index].GetAmount());
        }
    }

    void BUTTON_OnClaimClick()
    {
        if (_panelData.OnClaimRequested is not { } claim) return;
        // Cleared before the call, so a second click finds no callback and cannot claim twice.
        _panelData.OnClaimRequested = null;
        claim(_activeTierIndex);
        Close();
    }

    void DEBUG_BUTTON_SetProgress()
    {
        if (!long.TryParse(_debugProgressInput.Value, out var progress))
        {
            SetDebugStatus("Invalid progress value");
            return;
        }

        SetDebugStatus("Setting progress...");
        _achievementService.DebugSetProgress(_panelData.AchievementId, progress, OnDebugSuccess, () => SetDebugStatus("FAILED"));
    }

    void OnDebugSuccess()
    {
        // The answer can arrive after the popup is gone, and its widgets must not be touched then.
        if (IsDestroyed) return;
        var news = _achievementService.GetAchievements().FirstOrDefault(each => each.AchievementId == _panelData.AchievementId);
        if (news != null) _panelData.AchievementInfo = news;
        ApplyPopupContent();
        SetDebugStatus("OK");
    }

    void SetDebugStatus(string status)
    {
        if (!IsDestroyed) _debugStatusText.Value = status;
    }
}
