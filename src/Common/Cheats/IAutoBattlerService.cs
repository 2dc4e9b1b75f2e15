using Brimvale.Common.PanelService;

namespace Brimvale.Common.Cheats;

/// <summary>Plays chapters without a player, as a script says, and reports how they went. Only a development build binds it.</summary>
public interface IAutoBattlerService
{
    /// <summary>The power of the chapter before the one that is played; none for the real one.</summary>
    int? MIN_CHAPTER_POWER_OVERRIDE { get; set; }

    int? MAX_CHAPTER_POWER_OVERRIDE { get; set; }

    /// <summary>Called once by each battle. What the script says next may begin another one at once.</summary>
    void OnBattleEnded(bool isWin);

    /// <summary>Runs a whole script, or nothing of one that has a mistake.</summary>
    void EnqueCommandsFromScript(string script);

    /// <summary>Ends the script and, if a battle is running, goes home.</summary>
    void Stop();

    void ResetOverrides();

    /// <summary>0 for the dearest card of each offer, anything else for the cheapest.</summary>
    int GetSkillSelectionPolicy();
}

/// <summary>Where a developer writes such a script.</summary>
public interface IUIAutoBattlerInputPopUp : IUIPanel;
