namespace Game;

/// <summary>Dust that slows all ships.</summary>
public sealed class MEEnDust() : EnvironmentEvent("EventDust");

/// <summary>A distortion that speeds all ships up.</summary>
public sealed class MEEnDistortion() : EnvironmentEvent("EventDistortion");

/// <summary>A strong distortion that speeds all ships up even more.</summary>
public sealed class MEEnDistortionHuge() : EnvironmentEvent("EventDistortionHuge");

/// <summary>A star whose pull speeds up the left lane and slows the right one.</summary>
public sealed class MEEnStar() : EnvironmentEvent("EventStar");

/// <summary>A magnetic storm that halves all attacks.</summary>
public sealed class MEEnMagnetic() : EnvironmentEvent("EventMagnetic");

/// <summary>An electric storm that weakens the defence of middle ships.</summary>
public sealed class MEEnEle() : EnvironmentEvent("EventEle");

/// <summary>A proton storm that weakens the defence of heavy ships.</summary>
public sealed class MEEnProton() : EnvironmentEvent("EventProton");

/// <summary>A neutron storm that weakens the defence of all ships.</summary>
public sealed class MEEnNeutron() : EnvironmentEvent("EventNeutron");

/// <summary>Radiation that wears middle ships down without a warning.</summary>
public sealed class MEEnX() : EnvironmentEvent("EventX", isAnnounced: false);

/// <summary>Radiation that wears heavy ships down.</summary>
public sealed class MEEnGamma() : EnvironmentEvent("EventGamma");

/// <summary>Radiation that wears all ships down.</summary>
public sealed class MEEnOmega() : EnvironmentEvent("EventOmega");

/// <summary>A wind that damages light ships as they come.</summary>
public sealed class MEEnWind0() : EnvironmentEvent("EventWind0");

/// <summary>A wind that damages middle ships as they come.</summary>
public sealed class MEEnWind1() : EnvironmentEvent("EventWind1");

/// <summary>A wind that damages heavy ships as they come.</summary>
public sealed class MEEnWind2() : EnvironmentEvent("EventWind2");

/// <summary>Rays that damage all ships as they come.</summary>
public sealed class MEEnRay() : EnvironmentEvent("EventRay");

/// <summary>Pulses that take a quarter from every ship on the lanes.</summary>
public sealed class MEEnPulse() : RepeatingEnvironmentEvent("EventPulse");

/// <summary>Bursts of a star that leave next to nothing of any ship on the lanes.</summary>
public sealed class MEEnSuperStar() : RepeatingEnvironmentEvent("EventSuperStar");
