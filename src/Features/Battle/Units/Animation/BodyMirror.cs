using Brimvale.Engine.Animation;

namespace Brimvale.Features.Battle.Units;

/// <summary>Mirrors its object when the unit faces left, so that what a template hangs on a body can be placed for facing right.</summary>
public sealed class BodyMirror : Component
{
    Character _character;

    protected override void OnCreated() => _character = UnitBehaviour.Of(this).GetComponentInChildren<Character>()!;

    protected override void OnStarted() => OnLateUpdate();

    protected override void OnLateUpdate() => Transform.LocalScale = new Vector2(_character.Facing, 1);
}
