namespace Brimvale.Common.Utilities;

/// <summary>Something that has a say in how likely it is to be picked.</summary>
public interface IProbabilityInfluenceProvider
{
    float ProbabilityInfluence { get; }

    /// <summary>How the influence comes about, for designers.</summary>
    string InfluenceInfo { get; }
}
