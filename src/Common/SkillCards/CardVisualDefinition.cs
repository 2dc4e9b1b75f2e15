namespace Brimvale.Common.SkillCards;

/// <summary>How a card's picture grows richer with its upgrades, and at which visual step each effect starts.</summary>
public sealed class CardVisualDefinition
{
    /// <summary>The colour ramp of the frame at each step.</summary>
    public List<string> Materials = [];

    public Template? BackgroundVFX;
    public Template? FrameVFX;
    public List<Template> Backgrounds = [];
    public List<Template> Foregrounds = [];
    public int FrameBreakStepIndex = 1;
    public int FrameVFXStepIndex = 3;
    public int BackgroundVFXStepIndex = 4;
    public int GlowVFXStepIndex = 4;
    public int CardTiltStepIndex = 2;
}
