/*
 * Binds the battlefield's components and the battle's helper classes, so that units and hits can
 * ask the container for them.
 */
using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Features.Battle.Units;

/// <summary>What units need of their scene. It comes with the <c>battlefield</c> template, whose components it binds.</summary>
public sealed class BattleUnitsInstaller : ComponentInstaller
{
    AttackablesContainer _attackables;
    UnitsContainer _units;
    UnitSpawnerBehaviour _spawner;
    LevelBounds _bounds;
    CrowdStage _crowd;
    ProjectilesContainer _projectiles;

    public override void InstallBindings()
    {
        Container.BindInstance(_attackables);
        Container.BindInstance(_units);
        Container.BindInstance(_bounds);
        Container.BindInstance(_crowd);
        Container.BindInstance(_projectiles);
        Container.Bind<JugglingPace>();
        Container.BindInstance(_spawner);
        // The same spawner under its interface: whoever asks for IUnitSpawner gets the very object
        // bound by class above.
        Container.BindInstance<IUnitSpawner>(_spawner);
        Container.BindAll<InGameEventsContainer>();
        Container.Bind<DamageTagsDefinitionsProvider>();
        Container.Bind<BattleTranslationsContainer>();
        // The factory's constructor takes the attackables, events, tags and translations bound
        // here.
        Container.Bind<DamageInstance.Factory>();
        Container.Bind<UnitRuntimeSkillsApplier>();
        Container.Bind<EnemySkills.UnitActionAlliesFilter>();
        Container.Bind<EnemySkills.SummonChain>();
    }
}
