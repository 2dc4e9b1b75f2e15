namespace Brimvale.Common.GameConfigs.Configs;

/// <summary>Which form the form popup opens, and between which dates.</summary>
public sealed class FormPopupDataConfig
{
    public string UrlLink = "";
    public int FormID;
    public string FormPrefID = "";
    public int BeginDateDay;
    public int BeginDateMonth;
    public int BeginDateYear;
    public int EndDateDay;
    public int EndDateMonth;
    public int EndDateYear;
}
