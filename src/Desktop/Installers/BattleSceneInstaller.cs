using Brimvale.Engine.Injection;
using Brimvale.Features.Battle.CardsUI;

namespace Brimvale.Desktop.Installers;

/// <summary>The services of a chapter's battle that need none of its objects; those that do come with their templates.</summary>
public sealed class BattleSceneInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Install<GameplaySceneInstaller>();
        Container.Install<CardsUIInstaller>();
    }
}
