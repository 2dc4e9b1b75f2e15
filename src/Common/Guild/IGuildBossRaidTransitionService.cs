namespace Brimvale.Common.Guild;

/// <summary>What a raid carries between the main menu and its battle.</summary>
public interface IGuildBossRaidTransitionService
{
    /// <summary>Whether the raid panel opens on the way back from the battle.</summary>
    bool ShouldOpenOnMainMenu();

    void SetShouldOpenOnMainMenu(bool val);

    /// <summary>The boss has reached a new level since the player last saw it.</summary>
    bool GetShouldPlayBossLevelUpAnimation();

    /// <summary>False once it has been played.</summary>
    void SetShouldPlayBossLevelUpAnimation(bool val);

    /// <summary>The hero who fights.</summary>
    string GetSelectedHeroID();

    void SetSelectedHeroID(string heroID);

    /// <summary>To be completed once the raid panel is open; the transition's overlay stays until then.</summary>
    void SetRaidOpenCompletionSource(TaskCompletionSource<bool> tcs);

    /// <summary>Hands it out once.</summary>
    TaskCompletionSource<bool>? ConsumeRaidOpenCompletionSource();
}
