/*
 * Does nothing when asked to check for cosmetic unlocks.
 */
using Brimvale.Common.Customization;

namespace Brimvale.Desktop.StandIns;

sealed class NoCosmetics : ICustomizationUnlocker
{
    public void CheckForUnlocks() { }
}
