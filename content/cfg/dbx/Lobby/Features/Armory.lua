-- What the screens of parts ask of the scripts.
require("Armory/Recast")
