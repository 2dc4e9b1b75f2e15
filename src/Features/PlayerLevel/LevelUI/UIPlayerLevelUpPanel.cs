/*
 * Announces the level reached, with the features of the levels from the one in the panel data up
 * to the current one, and claims their automatic rewards. All of this happens on the first
 * showing, which _isAnnounced marks. Once the panel is hidden, the claimed rewards and OnClose
 * pass to the reward panel; without rewards, OnClose is called directly.
 */
using System.Numerics;
using Brimvale.Common.Analytics;
using Brimvale.Common.Audio;
using Brimvale.Common.PlayerLevel;
using Brimvale.Common.Rewards;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.PlayerLevel;

/// <summary>The new level, and the features of every level since the player last saw this.</summary>
public sealed class UIPlayerLevelUpPanel : AFeatureUnlockPanel<UIPlayerLevelUpPanelData>, IUIPlayerLevelUpPanel
{
    const float DropWithoutAFeature = 200;

    readonly List<IRewardInfo> _postLevelUpRewards = [];
    Text _levelText;
    Transform _heading, _star;
    UIDim _dim;
    Placement _lightWithoutAFeature;
    IPlayerLevelService _levels;
    IAudioService _audio;
    Container _container;
    bool _isAnnounced;

    void Construct(IPlayerLevelService levels, IAudioService audio, Container container) =>
        (_levels, _audio, _container) = (levels, audio, container);

    public override void OnShowStart()
    {
        // Shown again after a screen had covered it: its rewards are granted already.
        if (_isAnnounced) return;

        _isAnnounced = true;
        var level = _levels.GetPlayerLevel();
        // From here on the level-up sequence finds no unseen level and does not run again for this
        // one.
        _levels.SetLastLevelSeen(level);
        // Levels count from zero, but the player reads them from one.
        _levelText.Value = $"{level + 1}";

        // With a player level of 5 and a panel level of 4, this keeps the entries at 4 and 5. It
        // relies on the list being in order of level.
        var reached = _levels.GetAllLevel().Take(level + 1).Skip(_panelData.Level).ToList();
        // Claiming happens inside the query, so it must be enumerated just once; AddRange does
        // that and keeps the results for OnHideEnd.
        _postLevelUpRewards.AddRange(reached.SelectMany(item => item.Rewards)
            .Where(definition => definition is IPlayerLevelAutoClaimRewardDefinition)
            .SelectMany(definition => definition.GetReward(_container))
            .SelectMany(reward => reward.Claim(EAnalyticsPlacementType.blue_star_level_chest, EAnalyticsRewardSourceType.gameplay)));

        var features = reached.SelectMany(item => item.Features).ToList();
        _heading.LocalPosition = new Vector2(0, features.Count > 0 ? 0 : DropWithoutAFeature);
        if (features.Count == 0) _dim.Light = _lightWithoutAFeature;
        Announce(features, _postLevelUpRewards);
        _star.Object.JLandInScale(0.45f);
        _audio.PlaySfx("level-up");
    }

    protected override Template? VisualOf(IFeatureUnlockData feature) => feature.LevelUpVisual;

    protected override void OnShowEnd() => World.Effects.Play("level-reached", _star);

    protected override void OnHideEnd()
    {
        if (_postLevelUpRewards.Count == 0) _panelData.OnClose?.Invoke();
        else _panelService.Open<IRewardPanel>(new UIRewardPanelData(_postLevelUpRewards, _panelData.OnClose) { PlayLevelUpSound = true });
    }
}
