/*
 * Shows a victory and, if the match counted, plays the gain in steps: the points land, the bar
 * fills after a pause, and a new league brings up an overlay that swaps the badges before the bar
 * goes on. The league view keeps the scores and tells whether the league has changed, while this
 * panel does the timing. Its data must be set before the delayed call that fills the bar. A match
 * that did not count ends with the hero and the stars.
 */
using System.Collections;
using Brimvale.Common.Audio;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Interface;
using Brimvale.UI.Common.RewardsDisplay;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>A match won: the glory of it, and what it has moved.</summary>
public sealed class UIPantheonWinPanel : PantheonResultPanel<UIPantheonWinPanelData>
{
    const float SecondsBeforeBar = 0.7f;

    Text _winPointsText;
    UIPantheonLeagueInfoView _leagueInfoView;

    /// <summary>The purple stars, which go into the season pass.</summary>
    SceneObject _rewardsContainer;

    UIPurpleStarAmountRewardDisplay _purpleStarAmountRewardDisplay;

    /// <summary>Comes up over the panel when a league has been reached.</summary>
    SceneObject _newLeague;

    Image _newLeagueReachedPreviousIcon;
    Image _newLeagueReachedIcon;
    Text _newLeagueReachedNameText;
    string _newLeagueSound;
    List<SceneObject> _hideOnFtueWin = [];

    /// <summary>Says why there is no glory.</summary>
    SceneObject _practiceHint;

    IAudioService _audio;

    protected override Action? OnPanelClose => _panelData.OnPanelClose;

    void Construct(IAudioService audio) => _audio = audio;

    public override void OnShowStart()
    {
        base.OnShowStart();
        foreach (var each in _hideOnFtueWin) each.SetActive(_panelData.ShowRankingScoreProgress);
        _practiceHint.SetActive(!_panelData.ShowRankingScoreProgress);
        // ReachNewLeague is what brings the overlay up, so it must be out of sight until then,
        // also when the panel is shown again.
        _newLeague.SetActive(false);
        _hero.DisplayUnitAsync(_panelData.HeroDefinition, showUnitAsync: false).LogFailure();
        _hero.PlayAnimationClip(ClipNames.Victory);

        // Stands before the early return, so stars are shown for a match that did not count as
        // well.
        _rewardsContainer.SetActive(_panelData.PurpleStarsAmount > 0);
        if (_panelData.PurpleStarsAmount > 0) _purpleStarAmountRewardDisplay.CountToTarget(_panelData.PurpleStarsAmount, 0);
        if (!_panelData.ShowRankingScoreProgress) return;

        _winPointsText.Value = Signed(_panelData.ScoreChange);
        _winPointsText.Object.JLandInScale(0.35f, 2, Ease.EaseOutBack);
        _leagueInfoView.SetAnimationData(_panelData.ScoreBeforeMatch, _panelData.ScoreChange, _panelData.LeagueBeforeScoreProcess,
            _panelData.CurrentLeagueItem, _panelData.NextLeagueItem);
        // LeagueChanged reads what SetAnimationData has just stored. The button is put off because
        // the overlay comes up only after the pause and the first fill, 0.7 + 0.6 = 1.3 seconds
        // with the duration preset in the bar.
        if (_leagueInfoView.LeagueChanged) ShowButtonAfter(3);
        World.Tweens.Call(SecondsBeforeBar, AnimEvent_AnimateProgressBar).InRealTime().BoundTo(this);
    }

    void AnimEvent_AnimateProgressBar() => _leagueInfoView.AnimateProgressBar(() =>
    {
        // Runs when the old league's bar has reached its end. Without a new league the bar is
        // already at the final score and nothing follows.
        if (_leagueInfoView.LeagueChanged) StartRoutine(ReachNewLeague());
    });

    // The old badge bursts, and the new one falls into its place.
    IEnumerator ReachNewLeague()
    {
        // Cannot be null here, since LeagueChanged is true only when there is a league from
        // before.
        _newLeagueReachedPreviousIcon.Sprite = _panelData.LeagueBeforeScoreProcess!.Icon;
        _newLeagueReachedIcon.Sprite = _panelData.CurrentLeagueItem.Icon;
        _newLeagueReachedNameText.Value = _panelData.CurrentLeagueItem.Name;
        // Both icons are put in their starting state before the overlay fades in, or the new badge
        // could be seen too early.
        _newLeagueReachedIcon.Object.SetActive(false);
        _newLeagueReachedPreviousIcon.Object.SetActive(true);
        _newLeague.JShowFadeIn(0.15f);

        var old = _newLeagueReachedPreviousIcon.Transform;
        old.PunchRotation(14, 0.5f).InRealTime();
        // Waits for the swelling, which takes as long as the shaking above, so both are over when
        // the old badge vanishes.
        yield return old.ScaleTo(1.25f, 0.5f).Eased(Ease.EaseInQuad).InRealTime();
        _newLeagueReachedPreviousIcon.Object.SetActive(false);
        World.Effects.Play("level-up", old);
        _audio.PlaySfx(_newLeagueSound);

        _newLeagueReachedIcon.Object.SetActive(true);
        _newLeagueReachedIcon.Object.JLandInScale(0.45f, 3);
        // Leaves the new badge and its name to be seen before the overlay goes. The bar then
        // starts while the overlay is still fading.
        yield return Wait.RealSeconds(1.3f);
        _newLeague.JHideFadeOut(0.25f);
        AnimEvent_AnimateInNewLeague();
    }

    void AnimEvent_AnimateInNewLeague() => _leagueInfoView.AnimateInNewLeague();
}
