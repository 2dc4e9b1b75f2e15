using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>The thorns around an ent's feet, hidden until it is given some.</summary>
public sealed class DruidThornVisualScript : UnitFeedback
{
    List<SceneObject> _thorns = [];

    public void ActivateThornsVisuals() => _thorns.ForEach(thorn => thorn.SetActive(true));

    protected override void Listen() => Attackable.OnDeath += _ => _thorns.ForEach(thorn => thorn.SetActive(false));
}
