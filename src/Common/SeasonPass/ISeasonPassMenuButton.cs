namespace Brimvale.Common.SeasonPass;

/// <summary>The pass's button, as the home screen knows it.</summary>
public interface ISeasonPassMenuButton
{
    /// <param name="parentUnlockState">Null keeps the last one, or else follows the pass's lesson.</param>
    /// <param name="forceUnlock">For the lesson; it lasts until the next state is given.</param>
    void UpdateLockState(bool? parentUnlockState, bool forceUnlock);

    string GetLockMessage();
}
