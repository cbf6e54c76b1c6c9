namespace Orrery;

/// <summary>The layers of a frame, from back to front; all of one layer is drawn before anything of the next.</summary>
public enum SortingLayer { Default, UnderUnit, Unit, Flyer, Effect, BattleUI, UIInGame, UI, Dialog, Guide }
