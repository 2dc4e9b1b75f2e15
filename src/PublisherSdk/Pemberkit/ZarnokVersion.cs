/*
 * Turns a version definition into text: 1, 2, 3 with the label "beta" and build 7 gives
 * "1.2.3.beta.7", and an empty label or a negative build drops out with its dot.
 */
using Brimvale.Engine.Definitions;

namespace Zarnok;

public sealed class ZarnokVersion : Definition
{
    public uint Major;
    public uint Minor;
    public uint Hotfix;
    public string Label = "";

    /// <summary>-1 stands for none.</summary>
    public int BuildNumber = -1;

    public override string ToString() =>
        $"{Major}.{Minor}.{Hotfix}" + (string.IsNullOrEmpty(Label) ? "" : $".{Label}") + (BuildNumber < 0 ? "" : $".{BuildNumber}");
}

public sealed class ZarnokConfig(DefinitionLibrary definitions)
{
    public string Version() => definitions.Get<ZarnokVersion>().ToString();
}
