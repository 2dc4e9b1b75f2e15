using System.Numerics;

namespace Brimvale.UI.Pets;

/// <summary>A line that draws itself each time that it is switched on.</summary>
public sealed class UIGrowingUnderline : Component
{
    const float GrowSeconds = 0.1f;

    protected override void OnEnabled()
    {
        Transform.KillTweens();
        Transform.LocalScale = new Vector2(0, 1);
        Transform.ScaleTo(1, GrowSeconds).Eased(Ease.Linear).InRealTime();
    }
}
