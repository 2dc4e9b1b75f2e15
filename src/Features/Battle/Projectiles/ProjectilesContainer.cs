namespace Brimvale.Features.Battle.Projectiles;

/// <summary>The parent of everything that flies in a battle.</summary>
public sealed class ProjectilesContainer : Component
{
    IInstantiator _instantiator;

    /// <summary>Offers a new auto-attack projectile to skills that absorb shots; they check its side and call Redirect.</summary>
    public event Action<ProjectileBehaviour> OnProjectileRedirection = delegate { };

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    /// <summary>A projectile at a point of the world, ready to be initialised and fired.</summary>
    public T Create<T>(Template<T> template, Vector2 position) where T : ProjectileBehaviour
    {
        var projectile = _instantiator.Instantiate(template, position, Object);
        projectile.Template = template;
        return projectile;
    }

    public void InvokeProjectileAdded(ProjectileBehaviour projectile)
    {
        if (projectile.Target is not { UnitType: UnitType.Enemy }) OnProjectileRedirection(projectile);
    }
}
