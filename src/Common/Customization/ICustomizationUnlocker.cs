namespace Brimvale.Common.Customization;

public interface ICustomizationUnlocker
{
    /// <summary>Unlocks every cosmetic whose condition the player has met by now.</summary>
    void CheckForUnlocks();
}
