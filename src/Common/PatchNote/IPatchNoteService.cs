namespace Brimvale.Common.PatchNote;

/// <summary>The page that tells what is new in this version.</summary>
public interface IPatchNoteService
{
    bool IsFeatureEnabled();

    /// <summary>Opens the page, and notes its version as read.</summary>
    void OpenWebViewPopup();

    /// <summary>A battle has ended, and the player has not read this version's page.</summary>
    bool CanShowPatchNote();

    void SetBattleEnded();
}
