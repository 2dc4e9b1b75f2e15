/*
 * Times four runs of a hero against twenty rounds of six enemies each and prints game time, real
 * time, their ratio and allocated bytes per frame, arena setup included; it asserts nothing.
 */
namespace Brimvale.Battle.Tests.Units;
public class Tmp { [Fact] public void Speed() {
 for (var k=0;k<4;k++){ var sw=System.Diagnostics.Stopwatch.StartNew(); double t=0; long frames=0; var a0=GC.GetAllocatedBytesForCurrentThread();
  using var arena=new Arena(k); arena.Hero("Health 300000, CritChance 30, MultiAttackChance 40");
  for (var w=0;w<20;w++){ for (var i=0;i<6;i++) arena.Enemy("Health 30, Attack 4, MovementSpeed 170"); arena.Fight(); }
  t=arena.World.Clock.Time; frames=arena.World.Clock.Frame;
  Console.WriteLine($"played {t:0}s in {sw.ElapsedMilliseconds}ms x{t/sw.Elapsed.TotalSeconds:0} bytes/frame {(GC.GetAllocatedBytesForCurrentThread()-a0)/frames}"); } } }
