-- What scripts find ready beside the host's classes.
for _, name in ipairs({ "Color", "Vector2", "Vector3", "Wait" }) do _G[name] = Orrery[name] end

-- The part of RSA that runs on every platform has two names.
KestSecurityRSAPortable = KestSecurityRSADotNetCore

-- Whether an object is still in the game; one that a script has kept doesn't become nil when it is destroyed.
Alive = Orrery.Life.Alive

-- Runs a function that can wait: coroutine.yield(Wait.Seconds(2)), or without a value for the next frame.
function StartRoutine(body, ...)
    local arguments = { ... }
    return Looper:StartRoutine(function() body(unpack(arguments)) end)
end
