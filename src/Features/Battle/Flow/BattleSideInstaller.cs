using Brimvale.Common.Campaign;
using Brimvale.Common.Pets;
using Brimvale.Common.SkillCards;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.CardsUI;
using Brimvale.Features.Battle.GearPassives;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Flow;

/// <summary>What goes with one hero and his battle service: once in a scene of waves, and once in each lane.</summary>
public sealed class BattleSideInstaller : Installer
{
    public override void InstallBindings()
    {
        // Game-wide these two are the campaign's, which would then get another mode's cards and balls.
        Container.Bind<IBattleWithSkillCards>().FromMethod(services => services.Resolve<IMainChaptersBattleService>()).AsTransient();
        Container.Bind<IBattleWithPets>().FromMethod(services => services.Resolve<IMainChaptersBattleService>()).AsTransient();
        Container.Bind<SkillCardBehaviourHandler>();
        Container.Bind<PetSpawner>();
        Container.Bind<TriggerFactory>();
        Container.Bind<SGearEffectsService>();
        Container.Bind<IUnitScaler>().To<MainChaptersUnitScaler>();
        Container.Install<CardsUIInstaller>();
    }
}
