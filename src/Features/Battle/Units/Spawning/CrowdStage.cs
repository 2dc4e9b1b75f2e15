using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>
/// Makes room for a crowd: the more heads there are on the field, the smaller all figures are shown, and whoever is hidden all the
/// same steps aside. Distances stay as the rules have them.
/// </summary>
public sealed class CrowdStage : Component
{
    const float ResizeSeconds = 0.45f;
    const int HeadsOfABoss = 2;

    /// <summary>So many heads are shown at their full size.</summary>
    int _roomyHeads = 4;

    /// <summary>Beyond them the size falls by this power of the head count.</summary>
    float _shrinking = 0.4f;

    AttackablesContainer _attackables;
    UnitsContainer _units;
    Tween? _resize;

    public event Action? OnScaleChanged;

    /// <summary>The size of the figures just now.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The size that they are on their way to, for which places are chosen.</summary>
    public float TargetScale { get; private set; } = 1;

    IEnumerable<PetBehaviour> Pets => _units.PlayerUnits.SelectMany(hero => hero.PetBehaviours);

    int Heads => _attackables.AliveAttackables.Sum(each => each.IsBoss ? HeadsOfABoss : 1) + Pets.Count();

    public static float BarScaleAt(float scale) => MathF.Sqrt(scale);

    void Construct(AttackablesContainer attackables, UnitsContainer units) => (_attackables, _units) = (attackables, units);

    /// <summary>Takes the size for those on the field and so many who are about to come.</summary>
    public void Expect(int newcomers) => ResizeTo(ScaleFor(Heads + newcomers));

    /// <summary>For a moment in which nobody takes a turn. It ends at once unless somebody has to step aside.</summary>
    public IEnumerator Arrange()
    {
        Expect(0);
        List<ICrowdMember> members = [.. Pets.Select(pet => pet.Footing)];
        foreach (var each in _attackables.AliveAttackables)
        {
            if (each.TryGetUnitBehaviour(out var unit)) members.Add(unit.Footing);
        }

        if (Heads > _roomyHeads && Crowd.Spread(members)) yield return Wait.Seconds(UnitFooting.RunSeconds);
    }

    protected override void OnEnabled() => _attackables.OnAliveAttackableAdded += MakeRoom;

    protected override void OnDisabled() => _attackables.OnAliveAttackableAdded -= MakeRoom;

    // Figures grow only between turns: places that were chosen for small ones would not hold them.
    void MakeRoom(AttackableBehaviour newcomer) => ResizeTo(MathF.Min(ScaleFor(Heads), TargetScale));

    float ScaleFor(int heads) => heads <= _roomyHeads ? 1 : MathF.Pow((float)_roomyHeads / heads, _shrinking);

    void ResizeTo(float scale)
    {
        if (scale == TargetScale) return;

        TargetScale = scale;
        _resize?.Kill();
        _resize = World.Tweens.Between(Scale, scale, ResizeSeconds, Show).Eased(Ease.EaseInOutSine).BoundTo(this);
    }

    void Show(float scale)
    {
        Scale = scale;
        OnScaleChanged?.Invoke();
    }
}
