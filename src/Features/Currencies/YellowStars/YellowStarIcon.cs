using System.Numerics;
using Brimvale.UI.Widgets;

namespace Brimvale.Features.YellowStars;

/// <summary>Pops up, each in a size of its own, and spins while it flies.</summary>
public sealed class YellowStarIcon : AFlyingStar
{
    const float PopSeconds = 0.2f, SmallestScale = 0.8f, LargestScale = 1.1f;

    public override void ShowIcon()
    {
        base.ShowIcon();
        Transform.LocalScale = Vector2.Zero;
        Transform.ScaleTo(float.Lerp(SmallestScale, LargestScale, Object.Id * 0.618f % 1), PopSeconds).Eased(Ease.EaseOutBack).InRealTime();
    }
}
