using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>An ent sheds leaves at every hit.</summary>
public sealed class DruidTreeEntOnHitDropParticles : UnitFeedback
{
    string _leavesEffect = "fe-leaves";

    protected override void Listen() => Attackable.OnAfterTakeDamage += _ => Show(_leavesEffect);
}
