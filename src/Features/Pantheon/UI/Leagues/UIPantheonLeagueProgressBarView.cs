using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>The player's glory between the two ends of their league. The figure rides on the end of the fill.</summary>
public sealed class UIPantheonLeagueProgressBarView : Component
{
    UIProgressBar _slider;
    Text _startValueLabel, _endValueLabel, _currentValueLabel;
    float _fillAnimationDuration = 0.6f;

    IPantheonSeasonService _season;
    Tween? _fillTween;

    void Construct(IPantheonSeasonService season) => _season = season;

    public void SetProgressAndAnimate()
    {
        _fillTween?.Kill();
        if (_season.CurrentLeagueItem is not { StartPoints: var start, EndPoints: var end }) return;

        var current = Math.Clamp(_season.Score, start, Math.Max(start, end));
        var share = end > start ? (float)(current - start) / (end - start) : 0;
        (_startValueLabel.Value, _endValueLabel.Value) = (LeagueLookups.FormatGlory(start), LeagueLookups.FormatGlory(end));
        _fillTween = World.Tweens.Between(0, share, _fillAnimationDuration, shown =>
        {
            _slider.Amount = shown;
            _currentValueLabel.Value = $"{Math.Round(start + (end - start) * shown)}";
            var room = _slider.Rect;
            _currentValueLabel.Transform.LocalPosition = new((room.Width - room.Height) * shown, 0);
        }).Eased(Ease.EaseOutCubic).InRealTime().BoundTo(this).OnComplete(() =>
        {
            _currentValueLabel.Value = $"{current}";
            _currentValueLabel.Transform.JPunch();
        });
    }
}
