namespace Brimvale.Core.Constants;

public static class Texts
{
    /// <summary>With its suffix it gives all digits one width, so that a changing number stands still.</summary>
    public const string MONOSPACE_PREFIX = "<mspace=0.58em>";
    public const string MONOSPACE_SUFFIX = "</mspace>";
}
