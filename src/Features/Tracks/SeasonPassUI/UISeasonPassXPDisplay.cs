/*
 * Shows a points total as text, level, next level and bar, all derived through SeasonProgress.
 * Enabling draws the current total at once; later changes are counted up by a tween that calls
 * DisplayXP at each step.
 */
using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.SeasonPass;

/// <summary>The season's level and its bar, which count up when points are gained.</summary>
public class UISeasonPassXPDisplay : Component
{
    protected ISeasonPassService _pass;

    Text? xpText;
    Text? levelText;
    Text? nextLevelText;
    UIProgressBar? fillSlider;
    float tweenDuration = 1;

    Tween? _counting;
    /// <summary>
    /// The total drawn last. A count from 100 to 200 that is cut off at 150 goes on from 150.
    /// </summary>
    int _shownXP;

    void Construct(ISeasonPassService pass) => _pass = pass;

    public void DisplayXP(int xp)
    {
        _shownXP = xp;
        var progress = SeasonProgress.Of(_pass, xp);
        xpText?.Value = progress.XPText;
        levelText?.Value = progress.LevelText;
        nextLevelText?.Value = $"{progress.Level + 1}";
        fillSlider?.Amount = progress.Share;
    }

    protected override void OnEnabled()
    {
        DisplayAtOnce(_pass.GetCurrentTotalXP());
        _pass.OnXPChanged += OnXPChanged;
    }

    protected override void OnDisabled() => _pass.OnXPChanged -= OnXPChanged;

    protected virtual void OnXPChanged()
    {
        // Two running tweens would both write the display, so the old one ends first.
        _counting?.Kill();
        _counting = World.Tweens.Between(_shownXP, _pass.GetCurrentTotalXP(), tweenDuration, xp => DisplayXP((int)MathF.Round(xp)))
            .InRealTime().BoundTo(this);
    }

    protected void DisplayAtOnce(int xp)
    {
        _counting?.Kill();
        DisplayXP(Math.Max(0, xp));
    }
}
