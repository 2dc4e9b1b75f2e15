namespace Brimvale.Features.Battle.HeroKits.Rickie;

/// <summary>The two counters of the sand: the one beside Rickie while he wears the jug, or else the one over the jug.</summary>
public sealed class RickieSandStacksUI : Component
{
    RickieSandJugUI _onHeroSandStacksUI;

    RickieSandJugUI _onJugSandStacksUI;

    public void Initialize(RickieSandJugUI jugSandStacksUI, int stackCount)
    {
        _onJugSandStacksUI = jugSandStacksUI;
        UpdateSandStacksAmount(stackCount);
        EnableOnHeroSandStacksUI(stackCount);
    }

    public void EnableOnHeroSandStacksUI(int stacks)
    {
        _onHeroSandStacksUI.ToggleUI(stacks > 0);
        _onJugSandStacksUI.ToggleUI(false);
    }

    public void EnableOnJugSandStacksUI()
    {
        _onHeroSandStacksUI.ToggleUI(false);
        _onJugSandStacksUI.ToggleUI(true);
    }

    public void UpdateSandStacksAmount(int stacksAmount)
    {
        _onHeroSandStacksUI.UpdateSandStackAmount(stacksAmount);
        _onJugSandStacksUI.UpdateSandStackAmount(stacksAmount);
    }
}
