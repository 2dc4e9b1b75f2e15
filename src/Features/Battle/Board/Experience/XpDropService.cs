using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Board;

/// <summary>Lets cards and gear drop experience balls from a unit.</summary>
public interface IXpDropService
{
    /// <summary>False when the battle has nothing that drops balls.</summary>
    bool SpawnImmediate(AttackableBehaviour source, Vector2 position, int count, bool isTolvatRaceBall = false);

    void AttachProvider(ExperienceDropBehaviour provider);
    void DetachProvider(ExperienceDropBehaviour provider);
}

public sealed class XpDropService : IXpDropService
{
    ExperienceDropBehaviour? _provider;

    public bool SpawnImmediate(AttackableBehaviour source, Vector2 position, int count, bool isTolvatRaceBall = false)
    {
        _provider?.SpawnImmediateAt(source, position, count, isTolvatRaceBall);
        return _provider != null;
    }

    public void AttachProvider(ExperienceDropBehaviour provider) => _provider = provider;

    public void DetachProvider(ExperienceDropBehaviour provider)
    {
        if (_provider == provider) _provider = null;
    }
}
