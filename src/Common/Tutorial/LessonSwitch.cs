namespace Brimvale.Common.Tutorial;

/// <summary>While it is off no lesson is due: for tests, tools and cheats. It is not saved.</summary>
public sealed class LessonSwitch
{
    public bool IsOn { get; set; } = true;
}
