/*
 * Offers cheat buttons that unlock or lock the cosmetics and hands each press straight to
 * ICustomizationCheatsService; the random ones reach only avatars and frames, not ball skins.
 */
using Brimvale.Common.Cheats;

namespace Brimvale.Features.Customization;

public sealed class CustomizationCheats(ICustomizationCheatsService cosmetics) : ICheatPage
{
    public string Title => "Cosmetics";

    public IEnumerable<Cheat> GetCheats() =>
    [
        new CheatButton("Unlock everything", () => cosmetics.SetEverythingUnlocked(true)),
        new CheatButton("Lock everything", () => cosmetics.SetEverythingUnlocked(false)),
        new CheatButton("Unlock a random face", cosmetics.UnlockRandomAvatar),
        new CheatButton("Unlock a random frame", cosmetics.UnlockRandomFrame),
    ];
}
