namespace Brimvale.Common.Units;

/// <summary>A unit whose visible body can be moved apart from the unit itself.</summary>
public interface IUnitWithBody
{
    Transform GetBodyTransform();
}
