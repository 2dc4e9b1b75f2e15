using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle;

/// <summary>The notification hub of one battle: states, hits and cards raise here, kits, passives and the interface listen.</summary>
/// <remarks>Each member keeps its first, empty handler, so it is never null, whatever the compiler fears of -=.</remarks>
public sealed class InGameEventsContainer : IDisposable
{
    /// <summary>A new battle has finished its set-up.</summary>
    [AllowNull] public Action OnChapterBattleStart = delegate { };

    /// <summary>A saved battle has been resumed and has finished its set-up.</summary>
    [AllowNull] public Action OnChapterBattleResume = delegate { };

    /// <summary>The fight of a wave's first subwave starts, also again after a revive.</summary>
    [AllowNull] public Action OnStartWaveBattle = delegate { };

    /// <summary>A wave other than the last has been cleared.</summary>
    [AllowNull] public Action OnEndWaveBattle = delegate { };

    /// <summary>The fight of any subwave is entered.</summary>
    [AllowNull] public Action OnWaveOrSubWaveStart = delegate { };

    /// <summary>The fight of any subwave is left, won or not.</summary>
    [AllowNull] public Action OnWaveOrSubWaveEnd = delegate { };

    /// <summary>A hit is about to be resolved; listeners may still change it.</summary>
    [AllowNull] public Action<DamageInstance> OnBeforeDamageInstanceResolved = delegate { };

    /// <summary>A boosted hit is about to be tested for returned damage.</summary>
    [AllowNull] public Action<DamageInstance> OnBeforeDamageInstanceReturnDamageResolved = delegate { };

    /// <summary>Damage is on its way back: the hit's source returns it, its target receives it.</summary>
    [AllowNull] public Action<DamageInstance> OnDamageReturned = delegate { };

    /// <summary>A hit has been resolved, also when it missed.</summary>
    [AllowNull] public Action<DamageInstance> OnAfterDamageInstanceResolved = delegate { };

    /// <summary>A bought skill card has been activated.</summary>
    [AllowNull] public Action<ISkillCardDefinition> OnSkillCardPicked = delegate { };

    /// <summary>A purchase was made in an extra selection; carries its first card.</summary>
    [AllowNull] public Action<ISkillCardDefinition> OnExtraSkillCardPicked = delegate { };

    /// <summary>A hero has died; raised just before <see cref="OnPlayerHeroDeath"/>.</summary>
    [AllowNull] public Action<AttackableBehaviour> OnBeforePlayerHeroDeath = delegate { };

    /// <summary>A hero has died.</summary>
    [AllowNull] public Action<AttackableBehaviour> OnPlayerHeroDeath = delegate { };

    /// <summary>The last wave is won; kits clear what they left on the field.</summary>
    [AllowNull] public Action OnLevelCleared = delegate { };

    /// <summary>A ball has reached the tub. Read its value and type at once: it is used again.</summary>
    [AllowNull] public Action<Board.BallBehaviour> OnBallCollected = delegate { };

    /// <summary>The view moves from the fight to the ball board.</summary>
    [AllowNull] public Action OnTransitionToBallsLevel = delegate { };

    /// <summary>The view leaves the ball board.</summary>
    [AllowNull] public Action OnTransitionFromBallsLevel = delegate { };

    /// <summary>The place on screen to which purple stars fly has changed, or there is none any more.</summary>
    public event Action<Transform?>? OnPurpleStarsTargetChanged;

    public event Action? OnDisposed;

    /// <summary>Where the ball counter is, as a point of the world; the battle's interface sets it while it shows one.</summary>
    public Func<Vector2>? LocateBallCounter { get; set; }

    public void SetPurpleStarsTarget(Transform? target) => OnPurpleStarsTargetChanged?.Invoke(target);

    public void Dispose()
    {
        var handlers = OnDisposed;
        OnDisposed = null;
        handlers?.Invoke();
    }
}
