namespace Brimvale.Features.Battle.CardsUI;

/// <summary>For each scene in which cards are picked.</summary>
public sealed class CardsUIInstaller : Installer
{
    public override void InstallBindings()
    {
        Container.Bind<BattleDeck>();
        Container.BindAll<BattleDeckVFXService>();
    }
}
