namespace Brimvale.Features.Battle.Units;

/// <summary>On a hero who has companions: they leave the stage while another hero plays his part in a movie.</summary>
public interface IHeroCompanionsVisibility
{
    void SetCompanionsVisible(bool visible);
}
