/*
 * Fills the two stone wallets, drains the spirit stones and fakes progress for the builds. The
 * wallets are changed directly, while the faked progress is handed to EarningStars of the buttons
 * manager as a delegate.
 */
using Brimvale.Common.Pets;

namespace Brimvale.UI.Pets;

/// <summary>The developers' buttons on the tab for a pet's traits.</summary>
public sealed class PetTraitsCheats : Component
{
    UIPetBuildButtonsManager _buttons;
    ISpiritStonesService _spiritStones;
    IEverStonesService _everStones;
    IPetsBuildService _builds;

    void Construct(ISpiritStonesService spiritStones, IEverStonesService everStones, IPetsBuildService builds) =>
        (_spiritStones, _everStones, _builds) = (spiritStones, everStones, builds);

    void CHEAT_BUTTON_AddSpiritStonesClicked() => _spiritStones.AddAmount(1000);

    void CHEAT_BUTTON_AddMillionSpiritStonesClicked() => _spiritStones.AddAmount(1_000_000);

    void CHEAT_BUTTON_RemoveSpiritStonesClicked() => PetsScreenCheats.Empty(_spiritStones);

    /// <summary>
    /// Reports 1000 spirit stones as used without taking them from the wallet here, so progress can
    /// be tried without having the stones.
    /// </summary>
    void CHEAT_BUTTON_FakeBuildLevelPlus1000Clicked() => _buttons.EarningStars(() => _builds.ProcessSpiritSonesUsedForBuild(1000));

    void CHEAT_BUTTON_FakeBuildLevelPlus10000Clicked() => _buttons.EarningStars(() => _builds.ProcessSpiritSonesUsedForBuild(10_000));

    void CHEAT_BUTTON_AddEverStonesClicked() => _everStones.AddAmount(10);
}
