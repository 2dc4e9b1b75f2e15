/*
 * Spawns an icon as a child of this object, moves it up and fades it out, after which it is
 * destroyed. A null drawing spawns nothing.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Units;

/// <summary>Lets the icon of a skill that has just been used rise from here and fade.</summary>
public sealed class UnitPassiveSkillIconSpawner : Component
{
    const float Rise = 0.4f;
    const float LifeSeconds = 0.75f;
    const float FadeSeconds = 0.25f;

    Template<SpriteRenderer> _passiveSkillIconPrefab;

    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public void SpawnIcon(string? drawing)
    {
        if (drawing == null) return;

        var icon = _instantiator.Instantiate(_passiveSkillIconPrefab, Object);
        icon.Drawing = drawing;
        icon.Transform.MoveLocalTo(new Vector2(0, Rise), LifeSeconds);
        // Waits 0.75 - 0.25 = 0.5 seconds, so that the fade ends together with the rise and the
        // icon is removed only when it is invisible.
        World.Tweens.Between(1, 0, FadeSeconds, alpha => icon.Color = icon.Color.WithAlpha(alpha))
            .After(LifeSeconds - FadeSeconds)
            .BoundTo(icon)
            .OnComplete(icon.Object.Destroy);
    }
}
