/*
 * Shows a defeat: the fallen hero, a random tip and, if the match counted, the change of score and
 * the league's bar. OnShowStart does it all in one pass and returns early for a match that did not
 * count, so the league view is then left alone.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A match lost, with a tip for the next.</summary>
public sealed class UIPantheonLosePanel : PantheonResultPanel<UIPantheonLosePanelData>
{
    Text _losePointsText;
    UIPantheonLeagueInfoView _leagueInfoView;
    Text _tipText;
    List<SceneObject> _hideOnFtueLose = [];

    /// <summary>Says why no glory is lost.</summary>
    SceneObject _practiceHint;

    IPantheonMatchmakingConfig _matchmaking;

    protected override Action? OnPanelClose => _panelData.OnPanelClose;

    void Construct(IPantheonMatchmakingConfig matchmaking) => _matchmaking = matchmaking;

    public override void OnShowStart()
    {
        base.OnShowStart();
        foreach (var each in _hideOnFtueLose) each.SetActive(_panelData.ShowRankingScoreProgress);
        _practiceHint.SetActive(!_panelData.ShowRankingScoreProgress);
        // Not awaited, so the panel goes on while the hero may still be loading, and a failure is
        // logged instead of breaking the panel.
        _hero.DisplayUnitAsync(_panelData.HeroDefinition, showUnitAsync: false).LogFailure();
        _hero.DisableShadow();
        _hero.PlayLoopedAnimationClip(ClipNames.Death);
        // If no tip is picked, the key becomes null.
        _tipText.Key = World.Random.PickOrNone(_matchmaking.MatchmakingTips)?.Key;
        if (!_panelData.ShowRankingScoreProgress) return;

        _leagueInfoView.UpdateLeagueData(_panelData.Score, _panelData.CurrentLeagueItem, _panelData.NextLeagueItem);
        // Written as it stands, so a minus shows only if the change itself is negative.
        _losePointsText.Value = $"{_panelData.ScoreChange}";
    }
}
