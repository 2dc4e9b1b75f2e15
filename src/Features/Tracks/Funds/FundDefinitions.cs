/*
 * Describes funds as nested definitions: a fund holds stages, and a stage holds tracks. The point
 * thresholds and rewards are kept apart from them, in the configs.
 */
using Brimvale.Common.Funds;
using Brimvale.Common.Localization;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Funds;

// What the funds are called. The identifiers in here are saved.

public sealed class FundDefinition : Definition
{
    public string FundId = "";
    public EFundType FundType;
    public string ShortcutIcon = "";
    public StringWithTranslation DisplayName = StringWithTranslation.Empty;
    public StringWithTranslation Description = StringWithTranslation.Empty;
    public List<FundStageDefinition> StageDefinitions = [];
}

public sealed class FundStageDefinition : Definition
{
    /// <summary>
    /// Used with the FundId to look up the stage's saved progress, so a changed value no longer
    /// finds it.
    /// </summary>
    public string FundStageId = "";
    public StringWithTranslation DisplayName = StringWithTranslation.Empty;
    public int StageNumber;
    public List<FundTrackDefinition> FundTrackDefinitions = [];
}

public sealed class FundTrackDefinition : Definition
{
    /// <summary>
    /// Finds both the track's config and its saved data within the stage.
    /// </summary>
    public string FundTrackId = "";
    public EFundTrackType TrackType;
    public StringWithTranslation DisplayName = StringWithTranslation.Empty;
}
