using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Board;

/// <summary>Lets cards and gear drop experience balls from a unit.</summary>
public interface IXpDropService
{
    /// <summary>False when nothing drops: the battle has no balls just now, or none were asked for.</summary>
    bool SpawnImmediate(AttackableBehaviour source, Vector2 position, int count, bool isTolvatRaceBall = false);

    void AttachProvider(ExperienceDropBehaviour provider);
    void DetachProvider(ExperienceDropBehaviour provider);
}

public sealed class XpDropService : IXpDropService
{
    ExperienceDropBehaviour? _provider;

    public bool SpawnImmediate(AttackableBehaviour source, Vector2 position, int count, bool isTolvatRaceBall = false)
    {
        if (_provider is not { IsActive: true } || source is not { IsDestroyed: false } || count <= 0) return false;

        _provider.SpawnImmediateAt(source, position, count, isTolvatRaceBall);
        return true;
    }

    public void AttachProvider(ExperienceDropBehaviour provider) => _provider = provider;

    public void DetachProvider(ExperienceDropBehaviour provider)
    {
        if (_provider == provider) _provider = null;
    }
}
