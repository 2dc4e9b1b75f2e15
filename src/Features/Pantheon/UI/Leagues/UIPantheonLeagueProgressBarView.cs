using Brimvale.Common.Pantheon;
using Brimvale.Engine.Interface;
using Brimvale.UI.Widgets;

namespace Brimvale.UI.Pantheon;

/// <summary>
/// The player's glory between the badges of two leagues. The figure rides on the end of the fill, and the nearer it comes, the more the
/// next badge shines.
/// </summary>
public sealed class UIPantheonLeagueProgressBarView : Component
{
    UIProgressBar _slider;
    Text _startValueLabel, _endValueLabel, _currentValueLabel;
    Image _leagueBadge, _nextLeagueBadge;

    /// <summary>Behind the next badge: one for each third of the way.</summary>
    List<SceneObject> _shines = [];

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
        (_leagueBadge.Sprite, _nextLeagueBadge.Sprite) = (_season.CurrentLeagueItem.Icon, _season.TryGetNextLeagueItem()?.Icon);
        ShowNearness(-1);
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
            ShowNearness(share < 1f / 3 ? 0 : share < 2f / 3 ? 1 : 2);
            if (share >= 2f / 3) _nextLeagueBadge.Transform.JPunch();
        });
    }

    void ShowNearness(int third)
    {
        foreach (var (index, shine) in _shines.Index()) shine.SetActive(index == third);
    }
}
