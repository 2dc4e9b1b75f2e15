namespace Brimvale.Common.Utilities;

/// <summary>Makes identifiers that nothing else has.</summary>
public interface IGuidService
{
    string GenerateGuid();
}

public sealed class GuidService : IGuidService
{
    public string GenerateGuid() => Guid.NewGuid().ToString();
}
