/*
 * Fills the bar of a league by tween and keeps the number beside it in step. SetupBar writes the
 * badges and marks, SetSliderImmediate puts the bar at a standing value, and AnimateProgress turns
 * scores into positions from 0 to 1 and back into the number shown on the way.
 * SetProgressAndAnimate does the setup and the fill in one call. Setting and filling both stop the
 * tween that runs on this component, so the latest call decides what the bar shows.
 */
using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.Battle.Pantheon;

/// <summary>The player's way through a league, from its badge to the next, and the glory that counts while the bar fills.</summary>
public sealed class UIPantheonBattleLeagueProgressBarView : Component
{
    UIProgressBar _slider;
    float _fillAnimationDuration = 0.6f;

    /// <summary>Punched when the bar has filled: the farther, the harder.</summary>
    Transform? _animated;

    /// <summary>The points at four places of the bar.</summary>
    List<Text> _leagueRankValues = [];

    Text _currentValueLabel;
    Image _currentLeagueIcon;

    /// <summary>Only for badges that don't have their number on them.</summary>
    Text? _currentLeagueNumberText, _nextLeagueNumberText;

    SceneObject _nextLeagueIconParent;
    Image _nextLeagueIcon;

    public Image CurrentLeagueIcon => _currentLeagueIcon;

    /// <summary>Fills from nothing to the score.</summary>
    public void SetProgressAndAnimate(long score, IPantheonSeasonLeagueItem current, IPantheonSeasonLeagueItem? next)
    {
        SetupBar(current, next);
        foreach (var mark in _leagueRankValues) mark.Object.SetActive(!current.IsLastLeague);
        if (current.IsLastLeague)
        {
            // In the last league the bar fills whole whatever the score, and the label stands at
            // the real score from the first step instead of counting up.
            Fill(0, 1, _ => ShowValue(score), () => TriggerAnimatorByNormalizedValue(1));
            return;
        }

        var points = Math.Clamp(score, current.StartPoints, current.EndPoints);
        AnimateProgress(current.StartPoints, points, current.StartPoints, current.EndPoints, null);
    }

    public void SetupBar(IPantheonSeasonLeagueItem currentLeague, IPantheonSeasonLeagueItem? nextLeague)
    {
        _currentLeagueIcon.Sprite = currentLeague.Icon;
        _currentLeagueNumberText?.Value = currentLeague.NumberString;
        _nextLeagueIconParent.SetActive(nextLeague != null);
        if (nextLeague != null) _nextLeagueIcon.Sprite = nextLeague.Icon;
        _nextLeagueNumberText?.Value = nextLeague?.NumberString ?? "";

        var (start, end) = (currentLeague.StartPoints, currentLeague.EndPoints);
        // Four marks stand at thirds of the league, in whole numbers rounded down: 0 to 100 gives
        // 0, 33, 66 and 100.
        for (var i = 0; i < Math.Min(4, _leagueRankValues.Count); i++) _leagueRankValues[i].Value = $"{start + (end - start) * i / 3}";
    }

    public void SetSliderImmediate(float normalizedValue, long displayScore)
    {
        // A fill still running would overwrite the value at its next step.
        World.Tweens.Kill(this);
        _slider.Amount = normalizedValue;
        ShowValue(displayScore);
    }

    public void AnimateProgress(long fromScore, long toScore, int leagueStart, int leagueEnd, Action? onComplete)
    {
        // Scores beyond the league stop at its border: in a league from 100 to 400, a score of 450
        // fills the bar and the label ends at 400.
        var (from, to) = (Math.Clamp(fromScore, leagueStart, leagueEnd), Math.Clamp(toScore, leagueStart, leagueEnd));
        var target = GetPosition(to, leagueStart, leagueEnd);
        Fill(GetPosition(from, leagueStart, leagueEnd), target, Count, () =>
        {
            // Written from the score itself, because the number counted from a float position can
            // be slightly off in a wide league.
            ShowValue(to);
            TriggerAnimatorByNormalizedValue(target);
            onComplete?.Invoke();
        });

        void Count(float amount) => ShowValue((long)Math.Round(leagueStart + (leagueEnd - leagueStart) * (double)amount));
    }

    /// <summary>
    /// The strength goes by thirds of the bar: 0.2 gives 0.04, 0.5 gives 0.07, and two thirds or
    /// more gives 0.1.
    /// </summary>
    public void TriggerAnimatorByNormalizedValue(float normalized) =>
        _animated.JPunch(new Vector2(normalized switch { < 1 / 3f => 0.04f, < 2 / 3f => 0.07f, _ => 0.1f }), 0.35f);

    /// <summary>
    /// A league without width gives 0 instead of a division by zero. Otherwise 175 between 100 and
    /// 400 gives 0.25.
    /// </summary>
    public static float GetPosition(long score, int start, int end) =>
        start == end ? 0 : Maths.Clamp01((score - start) / (float)(end - start));

    void ShowValue(long score) => _currentValueLabel.Value = $"{score}";

    void Fill(float from, float to, Action<float> show, Action onComplete)
    {
        World.Tweens.Kill(this);
        World.Tweens.Between(from, to, _fillAnimationDuration, amount =>
        {
            _slider.Amount = amount;
            show(amount);
        }).Eased(Ease.EaseOutCubic).InRealTime().BoundTo(this).OnComplete(onComplete);
    }
}
