using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Effects;

/// <summary>
/// The effects that are drawn with one object: the world has one such surface, a canvas one for each object with effects.
/// </summary>
sealed class EffectSurface : Component
{
    public List<Effect> Effects { get; } = [];

    public void Paint(Painter painter, bool behind, bool onBoard = false)
    {
        if (Effects.Count == 0) return;
        var state = painter.Save();
        foreach (var effect in Effects)
        {
            if (effect.IsOnBoard == onBoard) effect.Paint(painter, behind);
        }
        painter.Restore(state);
    }

    protected override void OnDisabled()
    {
        foreach (var effect in Effects) effect.Clear();
    }
}
