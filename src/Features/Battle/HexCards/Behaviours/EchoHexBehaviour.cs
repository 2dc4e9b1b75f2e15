using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HexCards;

/// <summary>A card that answers what happens to the hero of the other lane.</summary>
public abstract class EchoHexBehaviour : HexBehaviour
{
    AttackableBehaviour? _watched;

    protected abstract void Watch(AttackableBehaviour opponent);

    protected abstract void Unwatch(AttackableBehaviour opponent);

    protected override void OnWaveStarted()
    {
        // With the card on both sides, every answer would call for another.
        if (_watched != null || Read(ActivationAttribute) <= 0 || Lane.OpponentBehavior.GetStat(ActivationAttribute) > 0) return;

        _watched = Lane.OpponentBehavior.GetAttackable();
        Watch(_watched);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        StopWatching();
    }

    /// <summary>False, and the end of listening, once the card has gone.</summary>
    protected bool TryReadPercentage(out BigFloat percentage)
    {
        percentage = Read(ActivationAttribute);
        if (percentage > 0) return true;

        StopWatching();
        return false;
    }

    void StopWatching()
    {
        if (_watched != null) Unwatch(_watched);
        _watched = null;
    }
}
