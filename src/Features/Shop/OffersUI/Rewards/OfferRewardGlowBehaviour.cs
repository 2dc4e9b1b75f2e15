using Brimvale.Engine.Interface;

namespace Brimvale.UI.Offers;

/// <summary>The lights behind a reward, which take one colour.</summary>
public sealed class OfferRewardGlowBehaviour : Component
{
    public List<Graphic> Particles = [];

    public void SetColor(Color color) => Particles.ForEach(particle => particle.Color = color);
}
