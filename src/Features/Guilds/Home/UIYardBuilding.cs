using System.Numerics;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Guilds;

/// <summary>Lets a building pop up from its foot when the yard opens, and stretch a little under the pointer.</summary>
public sealed class UIYardBuilding : Component
{
    const float PopSeconds = 0.35f, HoveredScale = 1.03f, PressedScale = 0.96f, Rate = 18;

    /// <summary>Stands on its pivot.</summary>
    Box _picture;

    /// <summary>Real seconds before it pops up.</summary>
    float _delay;

    float _scale = 1;
    double _shownAt;

    Button _button;

    protected override void OnCreated() => _button = GetComponent<Button>()!;

    protected override void OnEnabled() => (_shownAt, _scale) = (Clock.RealTime, 1);

    protected override void OnUpdate()
    {
        var goal = _button.IsPressed ? PressedScale : _button.IsHovered ? HoveredScale : 1;
        _scale = float.Lerp(goal, _scale, MathF.Exp(-Rate * Clock.RealDeltaTime));
        var share = Maths.Clamp01((float)(Clock.RealTime - _shownAt - _delay) / PopSeconds);
        _picture.Transform.LocalScale = new Vector2(_scale * Ease.EaseOutBack.Evaluate(0, 1, share));
    }
}
