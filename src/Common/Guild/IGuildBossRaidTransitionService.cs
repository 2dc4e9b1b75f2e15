namespace Brimvale.Common.Guild;

/// <summary>What a raid carries between the main menu and its battle.</summary>
public interface IGuildBossRaidTransitionService
{
    string GetSelectedHeroID();

    /// <summary>Whether the raid panel opens on the way back from the battle.</summary>
    bool ShouldOpenOnMainMenu();

    void SetShouldOpenOnMainMenu(bool shouldOpen);

    /// <summary>To be completed once the raid panel is open; the transition's overlay stays until then.</summary>
    void SetRaidOpenCompletionSource(TaskCompletionSource<bool> source);

    /// <summary>Hands it out once.</summary>
    TaskCompletionSource<bool>? ConsumeRaidOpenCompletionSource();
}
