namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Which patch notes are shown once after an update.</summary>
public sealed class PatchNoteConfig
{
    public bool IsEnabled;
    public string Version = "";
    public string PatchNoteUrl = "";
}
