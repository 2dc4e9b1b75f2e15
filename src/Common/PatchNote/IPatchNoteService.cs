namespace Brimvale.Common.PatchNote;

/// <summary>The page that tells what is new in this version.</summary>
public interface IPatchNoteService
{
    bool IsFeatureEnabled();
    void OpenWebViewPopup();
}
